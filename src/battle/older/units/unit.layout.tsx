const _LENGTH = 70;

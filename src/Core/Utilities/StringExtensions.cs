namespace Trelvane.Util;

public static class StringExtensions
{
    public static void CopyToClipboard(this string s) => Keys.Clipboard = s;
}

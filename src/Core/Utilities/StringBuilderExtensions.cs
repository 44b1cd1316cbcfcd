using System.Text;

namespace Trelvane.Util;

/// <summary>Searches and edits in a string builder.</summary>
public static class StringBuilderExtensions
{
    /// <returns>The first index from <paramref name="startIndex"/> on, or -1.</returns>
    public static int IndexOf(this StringBuilder sb, char toFind, int startIndex = 0, bool ignoreCase = false)
    {
        for (var i = startIndex; i < sb.Length; i++)
        {
            if (IsSame(sb[i], toFind, ignoreCase))
                return i;
        }

        return -1;
    }

    /// <inheritdoc cref="IndexOf(StringBuilder, char, int, bool)"/>
    public static int IndexOf(this StringBuilder sb, string toFind, int startIndex = 0, bool ignoreCase = false)
    {
        for (var i = startIndex; i + toFind.Length <= sb.Length; i++)
        {
            if (HasAt(sb, i, toFind, ignoreCase))
                return i;
        }

        return -1;
    }

    /// <inheritdoc cref="IndexOf(StringBuilder, char, int, bool)"/>
    public static int IndexOfWhitespace(this StringBuilder sb, int startIndex = 0)
    {
        for (var i = startIndex; i < sb.Length; i++)
        {
            if (sb[i].IsWhitespace())
                return i;
        }

        return -1;
    }

    /// <returns>The index of the replacement, or -1.</returns>
    public static int ReplaceFirst(this StringBuilder sb, string toFind, string toReplace, int startIndex = 0)
    {
        var index = sb.IndexOf(toFind, startIndex);
        if (index >= 0)
            sb.Remove(index, toFind.Length).Insert(index, toReplace);
        return index;
    }

    public static bool IsEmpty(this StringBuilder sb) => sb.Length == 0;

    public static bool IsEmptyOrWhitespace(this StringBuilder sb)
    {
        for (var i = 0; i < sb.Length; i++)
        {
            if (!sb[i].IsWhitespace())
                return false;
        }

        return true;
    }

    /// <summary>Whether it contains only this character or is empty.</summary>
    public static bool IsExclusively(this StringBuilder sb, char toCheck)
    {
        for (var i = 0; i < sb.Length; i++)
        {
            if (sb[i] != toCheck)
                return false;
        }

        return true;
    }

    public static bool StartsWith(this StringBuilder sb, char prefix) => sb.Length > 0 && sb[0] == prefix;

    public static bool StartsWith(this StringBuilder sb, string prefix) =>
        sb.Length >= prefix.Length && HasAt(sb, 0, prefix, ignoreCase: false);

    public static StringBuilder TrimStart(this StringBuilder sb, char toTrim)
    {
        var count = 0;
        while (count < sb.Length && sb[count] == toTrim)
            count++;
        return sb.Remove(0, count);
    }

    public static StringBuilder Prepend(this StringBuilder sb, string toPrepend) => sb.Insert(0, toPrepend);

    public static StringBuilder Prepend(this StringBuilder sb, string[] toPrepend) => sb.InsertList(0, toPrepend);

    /// <remarks>Call it as a static method, because the builder's own <c>Append(object)</c> takes precedence.</remarks>
    public static StringBuilder Append(StringBuilder sb, string[] toAppend) => sb.InsertList(sb.Length, toAppend);

    public static StringBuilder InsertList(this StringBuilder sb, int idx, string[] toInsert) =>
        sb.InsertList(idx, out _, toInsert);

    /// <param name="idx">The index at which to insert the texts.</param>
    /// <param name="endOfList">The index after the last inserted text.</param>
    public static StringBuilder InsertList(this StringBuilder sb, int idx, out int endOfList, string[] toInsert)
    {
        endOfList = idx;
        foreach (var text in toInsert)
        {
            sb.Insert(endOfList, text);
            endOfList += text.Length;
        }

        return sb;
    }

    public static string Substring(this StringBuilder sb, int start) => sb.Substring(start, sb.Length - 1);

    /// <param name="end">The index of the last character to include.</param>
    public static string Substring(this StringBuilder sb, int start, int end)
    {
        if (start < 0)
            throw new ArgumentException("start cannot be less than 0");
        if (end < 0)
            throw new ArgumentException("end cannot be less than 0");
        if (end < start)
            throw new ArgumentException("end cannot be less than start");
        if (start >= sb.Length)
            throw new ArgumentException("start is greater than the range of the string builder");
        if (end >= sb.Length)
            throw new ArgumentException("end is greater than the range of the string builder");
        return sb.ToString(start, end - start + 1);
    }

    private static bool HasAt(StringBuilder sb, int index, string text, bool ignoreCase)
    {
        for (var i = 0; i < text.Length; i++)
        {
            if (!IsSame(sb[index + i], text[i], ignoreCase))
                return false;
        }

        return true;
    }

    private static bool IsSame(char a, char b, bool ignoreCase) =>
        a == b || (ignoreCase && char.ToLowerInvariant(a) == char.ToLowerInvariant(b));
}

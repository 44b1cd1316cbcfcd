using System.Numerics;

namespace Nimbara.Engine;

// What the player sees.
public sealed partial class HeadlessPlayer
{
    /// <summary>The visible element with this text or name, or null. Prefers one that can be touched to one that is covered.</summary>
    public Element? Find(string textOrName)
    {
        var matches = Matches(textOrName);
        return matches.Find(IsInReach).Element ?? matches.FirstOrDefault().Element;
    }

    public bool Sees(string textOrName) => Find(textOrName) is not null;

    /// <summary>All visible texts from top to bottom, one per line.</summary>
    public string Read() => string.Join('\n', ScreenReader.Look()
        .Where(sight => sight.Text.Length > 0)
        .OrderByDescending(sight => MathF.Round(sight.Place.Top)).ThenBy(sight => sight.Place.Left)
        .Select(sight => sight.Text));

    private Vector2 Locate(string textOrName)
    {
        var matches = Matches(textOrName);
        if (matches.Count == 0)
            throw new InvalidOperationException($"Nothing here reads or is named \"{textOrName}\". {WhatIsSeen()}");
        if (matches.Find(IsInReach) is { Element: not null } inReach)
            return inReach.Place.Center;
        throw new InvalidOperationException(
            $"\"{textOrName}\" lies behind \"{Canvas.HitAll(matches[0].Place.Center)[0]}\". {WhatIsSeen()}");
    }

    /// <summary>The elements with this text or, if there are none, with this name.</summary>
    private static List<ScreenReader.Sight> Matches(string textOrName)
    {
        var sights = ScreenReader.Look();
        var text = ScreenReader.OnOneLine(textOrName);
        List<ScreenReader.Sight> reading = [.. sights.Where(sight => sight.Text.Length > 0 && sight.Text == text)];
        return reading.Count > 0 ? reading : [.. sights.Where(sight => sight.Element.Name == textOrName)];
    }

    /// <summary>Whether a touch there reaches the element, or the control that it belongs to.</summary>
    private static bool IsInReach(ScreenReader.Sight sight)
    {
        if (Canvas.HitAll(sight.Place.Center) is not [var top, ..])
            return true;
        return top.IsBelow(sight.Element) || sight.Element.IsBelow(top) || HandlerOf(top) == HandlerOf(sight.Element);
    }

    private static SceneObject? HandlerOf(SceneObject? at)
    {
        while (at is not null && at.Get<IClick>() is null && at.Get<IPress>() is null && at.Get<IDragBegin>() is null)
            at = at.Parent;
        return at;
    }

    private string WhatIsSeen() => Read() is { Length: > 0 } text ? $"The screen reads:\n{text}" : "The screen shows no text.";
}

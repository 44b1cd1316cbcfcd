namespace Trelvane.Core.MDText.Processor;

/// <summary>Converts items that begin with a hyphen or an asterisk.</summary>
internal sealed class UnorderedList : MarkdownListProcessor
{
    protected override bool AllowedToProcess(MarkdownRenderingSettings settings) => settings.RenderUnorderedLists;

    protected override int MarkerLength(string text) => text is ['-' or '*', ' ', ..] ? 1 : 0;

    protected override string BulletOf(string marker, int listLineIdx, MarkdownRenderingSettings settings) => settings.UnorderedListBullet;
}

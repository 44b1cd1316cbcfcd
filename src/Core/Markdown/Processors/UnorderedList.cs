namespace Trelvane.Core.MDText.Processor;

/// <summary>Items that begin with a hyphen or a star.</summary>
internal sealed class UnorderedList : MarkdownListProcessor
{
    protected override bool AllowedToProcess(MarkdownRenderingSettings settings) => settings.RenderUnorderedLists;

    protected override int MarkerLength(string text) => text is ['-' or '*', ' ', ..] ? 1 : 0;

    protected override string BulletOf(string marker, int listLineIdx, MarkdownRenderingSettings settings) => settings.UnorderedListBullet;
}

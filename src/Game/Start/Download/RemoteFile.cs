namespace Nimbara.AssetManagement;

/// <summary>A file that is not part of the game's own content, as the list of such files names it.</summary>
/// <param name="Path">Below the list's folder, and below the folder in which it is kept.</param>
/// <param name="Label">The group to which it belongs.</param>
public sealed record RemoteFile(string Path, string Label, long Bytes);

namespace Nimbara.Rewards;

/// <summary>The merge items that wait to be put on the board, the newest on top.</summary>
public sealed class GiftController;

namespace Nimbara.Shop;

/// <summary>The offer that runs for a limited time.</summary>
public sealed class LTOController;

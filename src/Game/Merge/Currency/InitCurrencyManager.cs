using Trelvane.Initialization;

namespace Drennic.Currency;

/// <summary>Will create the wallet.</summary>
public sealed class InitCurrencyManager : PlaceholderInitStep;

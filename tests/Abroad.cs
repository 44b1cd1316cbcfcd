using System.Globalization;
using System.Runtime.CompilerServices;

/// <summary>All tests run where numbers have a comma, so that a text which hangs on the player's culture fails on every machine.</summary>
internal static class Abroad
{
    [ModuleInitializer]
    internal static void Travel() =>
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
}

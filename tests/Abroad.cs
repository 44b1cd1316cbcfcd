using System.Globalization;
using System.Runtime.CompilerServices;

/// <summary>Runs all tests with decimal commas, so that texts which wrongly depend on the culture fail on every machine.</summary>
internal static class Abroad
{
    [ModuleInitializer]
    internal static void Travel() =>
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
}

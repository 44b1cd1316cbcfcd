using System.Text.Json;
using System.Text.RegularExpressions;

namespace Nimbara.Game.Tests;

public sealed class ThirdPartyTests
{
    [Fact]
    public void EachLibraryAndFontThatACopyContainsIsListedWithItsLicence()
    {
        using var program = JsonDocument.Parse(ReadBesideProgram("nimbara.deps.json"));
        var packages = program.RootElement.GetProperty("libraries").EnumerateObject()
            .Where(static library => library.Value.GetProperty("type").GetString() == "package")
            // The native half of a library is another package on each system.
            .Select(static library => $"`{library.Name.Split('/')[0].Split(".NativeAssets")[0]}`");
        var fonts = typeof(App).Assembly.GetManifestResourceNames().Select(static font => $"| {font.Split('-')[0]} |");
        var list = ReadBesideProgram("THIRD-PARTY.md");
        Assert.All(packages.Concat(fonts), name => Assert.Contains(name, list));
        Assert.All(Regex.Matches(list, "`(licences/(?!dotnet).+?)`"), static notice => Assert.NotEmpty(ReadBesideProgram(notice.Groups[1].Value)));
    }

    private static string ReadBesideProgram(string file) => File.ReadAllText(Path.Combine(AppContext.BaseDirectory, file));
}

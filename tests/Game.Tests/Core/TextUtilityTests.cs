using System.Globalization;
using System.Text;
using Durations = Drennic.Util.TimeSpanExtensions;

namespace Nimbara.Game.Tests.Core;

public sealed class TextUtilityTests : IDisposable
{
    private readonly HeadlessPlayer player = new();

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData("xab", "ab", 0, false, 1)]
    [InlineData("xa", "ab", 0, false, -1)]
    [InlineData("abab", "ab", 1, false, 2)]
    [InlineData("xAB", "ab", 0, true, 1)]
    [InlineData("xAB", "ab", 0, false, -1)]
    public void FindsTextInABuilder(string text, string toFind, int from, bool ignoreCase, int expected) =>
        Assert.Equal(expected, new StringBuilder(text).IndexOf(toFind, from, ignoreCase));

    [Fact]
    public void EditsABuilderInPlace()
    {
        var builder = new StringBuilder("##a b c");
        Assert.Equal(5, builder.IndexOfWhitespace(4));
        Assert.Equal("a b c", builder.TrimStart('#').ToString());
        Assert.Equal(2, builder.ReplaceFirst("b", "long", 1));
        builder.InsertList(1, out var end, ["1", "", "22"]);
        Assert.Equal(4, end);
        StringBuilderExtensions.Append(builder, ["x", "y"]).Prepend(["p", "q"]);
        Assert.Equal("pqa122 long cxy", builder.ToString());
        Assert.Equal("q", builder.Substring(1, 1));
        Assert.Equal("xy", builder.Substring(13));
        Assert.Equal("", new StringBuilder("###").TrimStart('#').ToString());
    }

    [Theory]
    [InlineData(-1, 1, "start cannot be less than 0")]
    [InlineData(0, -1, "end cannot be less than 0")]
    [InlineData(2, 1, "end cannot be less than start")]
    [InlineData(3, 3, "start is greater than the range of the string builder")]
    [InlineData(2, 3, "end is greater than the range of the string builder")]
    public void SaysWhatIsWrongWithARange(int start, int end, string message) =>
        Assert.Equal(message, Assert.Throws<ArgumentException>(() => new StringBuilder("abc").Substring(start, end)).Message);

    [Theory]
    [InlineData("2.03:04:05", "2d 3h 4m")]
    [InlineData("1.00:00:00", "1d 0h 0m")]
    [InlineData("02:00:30", "2h 0m 30s")]
    [InlineData("00:59:59", "59m 59s")]
    [InlineData("00:00:45", " 45s")]
    [InlineData("00:00:00.9", "")]
    [InlineData("-00:00:01", "Ending soon!")]
    public void CountsDown(string left, string expected) =>
        Assert.Equal(expected, TimeSpan.Parse(left, CultureInfo.InvariantCulture).ToTimerStringFormat());

    [Theory]
    [InlineData("1,10\n2;20\r\n3,,30\n", "1=10 2=20 3=30", 0)]
    [InlineData("1,10\n\n2,20", "1=10", 1)]
    [InlineData("", "", 0)]
    public void ReadsTablesOfTwoColumns(string csv, string rows, int warnings)
    {
        Assert.Equal(rows, string.Join(' ', CsvUtils.ParseCsvToDictionary<int, int>(csv, hasHeader: false).Select(row => $"{row.Key}={row.Value}")));
        Assert.Equal(warnings, player.LogLines.Count(line => line.Text == "csv has wrong number of columns"));
    }

    [Fact]
    public void TablesAreReadAlikeInEveryCountry()
    {
        Assert.Equal(1.5f, CsvUtils.ParseCsvToDictionary<string, float>("name;factor\nboot;1.5", hasHeader: true)["boot"]);
        Assert.ThrowsAny<ArgumentException>(() => CsvUtils.ParseCsvToDictionary<int, int>("1,ten", hasHeader: false));
        Assert.ThrowsAny<ArgumentException>(() => CsvUtils.ParseCsvToDictionary<int, int>("1,10\n1,11", hasHeader: false));
    }

    [Fact]
    public void RandomTextsNeverHoldAnUpperCaseW()
    {
        Assert.Matches("^[0-9A-VX-Za-z_-]{5000}$", RandomString.CreateCryptoRandomString(5000));
        Assert.Matches("^[0-9A-VX-Za-z_-]{5000}$", RandomString.CreatePseudoRandomString(5000));
        Assert.Throws<ArgumentException>(() => RandomString.CreateCryptoRandomString(0));
    }

    [Fact]
    public void NumbersAreComparedByTheirSizeAndDurationsCut()
    {
        Assert.True(1000f.NearlyEquals(1000.01f, 0.0001f));
        Assert.False(1f.NearlyEquals(1.01f, 0.0001f));
        Assert.False(1e-30.NearlyEquals(0, 0.01));
        Assert.Equal(1, Durations.Multiply(TimeSpan.FromTicks(3), 0.5).Ticks);
    }
}

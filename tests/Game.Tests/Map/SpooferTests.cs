using System.Globalization;

namespace Nimbara.Game.Tests.Maps;

public sealed class SpooferTests
{
    [Theory]
    [InlineData("22.288", "114.652", true)]
    [InlineData("NaN", "10", false)]
    [InlineData("999", "10", false)]
    [InlineData("-", "10", false)]
    public void OpensOnceWhereADeveloperWantsToBe(string latitude, string longitude, bool isPlace)
    {
        var point = CultureInfo.CurrentCulture.NumberFormat.NumberDecimalSeparator;
        using var game = new MapPlayer(before: () =>
        {
            var panel = Scenes.Spawn(new LocationSpooferPanel());
            panel.View.InitializeWithoutMapManager(new LocationSpooferModel());
            panel.View.LatInputField.Text = latitude.Replace(".", point);
            panel.View.LongInputField.Text = longitude.Replace(".", point);
        });
        game.Open();

        Assert.Equal(isPlace, game.Manager.IsLocationSpoofed);
        Assert.Equal(isPlace ? 22.288 : 51.5, game.Map.Center.Latitude, 4);
        Assert.Equal(0, StoredSettings.GetInt("has_location_to_spoof"));
    }
}

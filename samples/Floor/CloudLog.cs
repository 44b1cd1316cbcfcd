using System.Globalization;

namespace Nimbara.Samples;

/// <summary>Counts tapped clouds, and remembers them when the program ends.</summary>
internal sealed class CloudLog(Label count, Element lines, TextField watch) : Component
{
    private const string Key = "clouds";

    protected override void OnCreated()
    {
        watch.SetQuietly(StoredSettings.GetText("watch"));
        watch.EditEnded += name => StoredSettings.Set("watch", name);
        Show(StoredSettings.GetInt(Key));
    }

    public void Note(Element cloud)
    {
        var clouds = StoredSettings.GetInt(Key) + 1;
        StoredSettings.Set(Key, clouds);
        Show(clouds);

        var who = watch.Text.Length > 0 ? watch.Text : "Somebody";
        var time = Clock.Now.ToString("HH:mm", CultureInfo.InvariantCulture);
        lines.Children.Add(WeatherLog.Line($"{time}  {who} saw cloud {clouds}"));
        lines.Children[^1].MoveToBack();
        cloud.PunchScale(new Vector3(0.2f), 0.5f);
    }

    public void Clear()
    {
        StoredSettings.Remove(Key);
        Show(0);
        foreach (var line in lines.Children)
            line.Destroy();
    }

    private void Show(int clouds) => count.Text = clouds switch
    {
        0 => "No clouds yet",
        1 => "1 cloud",
        _ => $"{clouds} clouds",
    };
}

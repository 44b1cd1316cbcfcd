namespace Nimbara.Engine;

/// <summary>One variation of a sound. Synthesised on another thread when it is first played.</summary>
internal sealed class Clip(string key, string name, SoundRecipe recipe, SoundVariation? variation, Synthesizer synthesizer)
{
    private Task<Sample>? making;

    public string Name => name;

    /// <summary>In seconds.</summary>
    public double Length { get; } = synthesizer.LengthOf(recipe, variation);

    /// <summary>Null while it is still being synthesised.</summary>
    public Sample? Sample => Make() is { IsCompleted: true } made ? made.Result : null;

    public Task<Sample> Make() => making ??= Task.Run(() =>
    {
        try
        {
            return synthesizer.Render(recipe, variation);
        }
        catch (Exception exception)
        {
            Log.Warning($"Sound \"{key}\" cannot be made and stays silent: {exception.Message}");
            return new Sample([]);
        }
    });
}

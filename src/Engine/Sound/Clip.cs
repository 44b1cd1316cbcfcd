namespace Nimbara.Engine;

/// <summary>One way in which a sound can sound. Made when it is first heard, beside the game.</summary>
internal sealed class Clip(string name, SoundRecipe recipe, SoundVariation? variation, Synthesizer synthesizer)
{
    private Task<Sample>? making;

    public string Name => name;

    /// <summary>In seconds.</summary>
    public double Length { get; } = synthesizer.LengthOf(recipe, variation);

    /// <summary>Null while it is still being made.</summary>
    public Sample? Sample => Make() is { IsCompleted: true } made ? made.GetAwaiter().GetResult() : null;

    public Task<Sample> Make() => making ??= Task.Run(() => synthesizer.Render(recipe, variation));
}

namespace Nimbara.Story;

/// <summary>Shows the face of somebody of the story.</summary>
public sealed class Speaker : Component
{
    public required Picture SpeakerImage { get; init; }

    public bool ShowSpeakerOnAwake { get; init; }

    public Effect? SpeakerGlitchMaterial { get; init; }

    public void ShowImage() => Show(true);

    public void HideImage() => Show(false);

    public void ShowExpression(CharacterModel model, ExpressionType expression)
    {
        var portrait = model.PortraitKey(expression);
        if (!Assets.Has<Sprite>(portrait))
        {
            Log.Warning("Cannot load character expression");
            return;
        }

        // Set by key, so that it is read on another thread, together with all other new pictures on the screen.
        SpeakerImage.Key = portrait;
        SpeakerImage.Owner.Active = true;
    }

    /// <summary>Distorts the picture like a bad connection.</summary>
    public void SetGlitchEffectActive(bool isActive) => SpeakerImage.Effect = isActive ? SpeakerGlitchMaterial : null;

    protected override void OnCreated() => SpeakerImage.Owner.Active = ShowSpeakerOnAwake;

    private void Show(bool isShown)
    {
        SpeakerImage.Enabled = isShown;
        Owner.Get<Group>()?.Opacity = isShown ? 1 : 0;
    }
}

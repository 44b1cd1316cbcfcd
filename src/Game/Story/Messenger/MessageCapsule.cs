namespace Nimbara.Story;

/// <summary>One message of the chat, and the face of whoever says it. When the chat is cleared, it waits to be used again.</summary>
public sealed class MessageCapsule : Component
{
    private ColourUI? colourUI;
    private float defaultBottomPadding;

    /// <summary>Null if it is clear who speaks.</summary>
    public Label? SpeakerName { get; init; }

    public Speaker? SpeakerImage { get; init; }

    public required Label TextMessage { get; init; }

    public required Picture ImageMessage { get; init; }

    public required ChatBubble MessageTail { get; init; }

    /// <summary>Its lower edge keeps messages apart.</summary>
    public required Column VerticalLayoutGroup { get; init; }

    /// <summary>Contains the text or the voice message.</summary>
    public required SceneObject InnerObject { get; init; }

    public required SceneObject MessageTextContainer { get; init; }

    public required SceneObject ImageContainer { get; init; }

    /// <summary>The parent of the voice message.</summary>
    public required SceneObject ContentTransform { get; init; }

    /// <summary>Grows into view.</summary>
    public required SceneObject MessageContainer { get; init; }

    /// <summary>Grows into view before the message.</summary>
    public SceneObject? IconContainer { get; init; }

    public Ease AnimationEase { get; init; } = Ease.OutBack;

    public float TimeToScaleUpMessageContainer { get; init; } = 0.3f;

    public float TimeToScaleUpIconContainer { get; init; } = 0.4f;

    /// <summary>The seconds before the message grows into view.</summary>
    public float Delay { get; init; } = 0.4f;

    public bool AnimateIcon { get; init; } = true;

    public bool AlwaysHideSpeakerImage { get; init; }

    /// <summary>Called when it is taken off the screen.</summary>
    public ActionList OnSentToPool { get; } = [];

    public void SetMessage(MessageData messageData, StringSubstitutor? stringSubstitutor)
    {
        ResetMessageForReuse();
        TextMessage.Text = stringSubstitutor?.SubstituteString(messageData.Message) ?? messageData.Message;
        ImageMessage.Owner.Active = false;
        MessageTextContainer.Active = TextMessage.Text.Length > 0;
        ImageContainer.Active = messageData.HasImage;
        InnerObject.Active = !messageData.HasImage;
        if (messageData.HasImage)
            SetImage(messageData.ImageAssetKey);
        Grow(MessageContainer, TimeToScaleUpMessageContainer, Delay);
    }

    public void SetImage(string key)
    {
        if (!Assets.Has<Sprite>(key))
        {
            Log.Warning($"There is no picture \"{key}\" to send.");
            return;
        }

        ImageMessage.Key = key;
        ImageMessage.Owner.Active = true;
    }

    public void SetSpeakerImage(CharacterModel? character, ExpressionType expression)
    {
        if (SpeakerImage is null)
        {
            if (!AlwaysHideSpeakerImage)
                Log.Error("Message speaker object is not defined.");
            return;
        }

        if (character is null || AlwaysHideSpeakerImage)
        {
            SpeakerImage.HideImage();
            return;
        }

        SpeakerImage.ShowImage();
        if (AnimateIcon && IconContainer is not null)
            Grow(IconContainer, TimeToScaleUpIconContainer);
        SpeakerImage.ShowExpression(character, expression);
        colourUI?.SetColour(character.UIColor);
    }

    public void SetSpeakerName(CharacterModel? character, bool useAlias)
    {
        if (SpeakerName is null)
            return;
        SpeakerName.Owner.Active = character is not null;
        if (character is null)
            return;
        SpeakerName.Text = useAlias ? character.Alias : character.DisplayName;
        SpeakerName.Color = character.NameColor;
    }

    public void SetSpeakerGlitchEffect(bool isActive) => SpeakerImage?.SetGlitchEffectActive(isActive);

    public void ShowMessageTail() => MessageTail.HasTail = true;

    public void HideMessageTail() => MessageTail.HasTail = false;

    public void SetPaddingToDefault() => SetBottomPadding(defaultBottomPadding);

    /// <summary>The next one follows closely.</summary>
    public void SetPaddingToSameSpeaker() => SetBottomPadding(0);

    /// <summary>For developers: plays its animation again.</summary>
    public void TestAnimation()
    {
        if (IconContainer is not null)
            Grow(IconContainer, TimeToScaleUpIconContainer);
        Grow(MessageContainer, TimeToScaleUpMessageContainer, TimeToScaleUpIconContainer);
    }

    public void ResetMessageForReuse()
    {
        Tweens.Kill(this);
        SetPaddingToDefault();
        ShowMessageTail();
        MessageContainer.LocalScale = Vector3.Zero;
    }

    protected override void OnCreated()
    {
        ImageMessage.Owner.Active = false;
        SpeakerImage?.HideImage();
        SetSpeakerName(null, useAlias: false);
        colourUI = Owner.Get<ColourUI>();
        defaultBottomPadding = VerticalLayoutGroup.Padding.Bottom;
    }

    private void SetBottomPadding(float padding) => VerticalLayoutGroup.Padding = VerticalLayoutGroup.Padding with { Bottom = padding };

    private void Grow(SceneObject target, float seconds, float delay = 0)
    {
        target.LocalScale = Vector3.Zero;
        target.ScaleTo(1, seconds).Delay(delay).Ease(AnimationEase).Owner(this).Id(NimbaraMessenger.Animations);
    }
}

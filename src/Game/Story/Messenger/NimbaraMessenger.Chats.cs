using System.Collections;

namespace Nimbara.Story;

// The group chat and the private one, and the way from one to the other.
public sealed partial class NimbaraMessenger
{
    private const float TopBarSlide = 90;
    private const float NotificationWay = 500;

    private NimbaraMessengerMessageContainer currentMessageContainer = null!;
    private MessageType currentMessageType = MessageType.Public;

    public required Func<NimbaraMessengerMessageContainer> MessageContainerTemplate { get; init; }

    /// <summary>The parent of the threads.</summary>
    public required SceneObject ViewportTransform { get; init; }

    public required Picture TopBarImage { get; init; }

    public required Label TopBarText { get; init; }

    /// <summary>Slides and fades when the chat changes.</summary>
    public required Element TopBar { get; init; }

    public required Group TopBarCanvasGroup { get; init; }

    /// <summary>Pops up where the message of another chat comes from.</summary>
    public required Element Notification { get; init; }

    public required Picture NotificationImage { get; init; }

    public required Vector2 LeftNotificationPosition { get; init; }

    public required Vector2 RightNotificationPosition { get; init; }

    public required SFXTrigger SfxChatSwitch { get; init; }

    public string GroupChatTitle { get; init; } = "Group Chat";

    public required string GroupChatSprite { get; init; }

    public string PrivateChatTitle { get; init; } = "Private Chat";

    public required string PrivateChatSprite { get; init; }

    /// <summary>In seconds.</summary>
    public float TransitionDuration { get; init; } = 0.5f;

    /// <summary>In seconds.</summary>
    public float ShowNotificationDuration { get; init; } = 0.5f;

    /// <summary>In seconds.</summary>
    public float HoldNotificationOnScreenDuration { get; init; } = 0.2f;

    /// <summary>From how far a new thread slides in.</summary>
    public float NewMessageContainerOffset { get; init; } = 2200;

    private void ChangeTheme(MessageType messageType, bool changeThemeImmediately)
    {
        currentMessageType = messageType;
        var isPrivate = messageType == MessageType.Private;
        var delay = changeThemeImmediately ? 0 : ShowNotificationDuration;

        // The old thread becomes a child of the new one, which pushes it out.
        var before = currentMessageContainer;
        currentMessageContainer = ViewportTransform.AddChild(MessageContainerTemplate());
        currentMessageContainer.Offset = new Vector2(isPrivate ? NewMessageContainerOffset : -NewMessageContainerOffset, 0);
        ScrollRect.Content = currentMessageContainer.Messages;
        before?.SetParent(currentMessageContainer);
        currentMessageContainer.OffsetXTo(0, TransitionDuration).Delay(delay).Ease(Ease.Linear).Id(Animations)
            .OnCompleted(() => before?.Destroy());

        var (half, slide) = (TransitionDuration / 2, isPrivate ? TopBarSlide : -TopBarSlide);
        Tweens.Kill(TopBar, complete: true);
        Tweens.Sequence().Interval(delay).Append(TopBar.OffsetXTo(slide, half)).Append(TopBar.OffsetXTo(0, half)).Owner(TopBar).Id(Animations);
        Tweens.Sequence().Interval(delay)
            .Append(TopBarCanvasGroup.FadeTo(0, half)).Call(() => ShowChat(isPrivate)).Append(TopBarCanvasGroup.FadeTo(1, half)).Owner(TopBar).Id(Animations);
        SfxChatSwitch.Play();
    }

    private void ShowChat(bool isPrivate)
    {
        TopBarImage.Key = isPrivate ? PrivateChatSprite : GroupChatSprite;
        TopBarText.Text = isPrivate ? PrivateChatTitle : GroupChatTitle;
    }

    private IEnumerator ShowNotification(MessageType messageType)
    {
        var isPrivate = messageType == MessageType.Private;
        var half = ShowNotificationDuration / 2;
        var place = isPrivate ? RightNotificationPosition : LeftNotificationPosition;
        Tweens.Kill(Notification);
        NotificationImage.Key = isPrivate ? PrivateChatSprite : GroupChatSprite;
        (Notification.Offset, Notification.LocalScale, Notification.Active) = (place, Vector3.Zero, true);
        Notification.ScaleTo(new Vector3(isPrivate ? -1 : 1, 1, 1), half).Ease(Ease.OutBack).Owner(Notification).Id(Animations);
        Notification.OffsetXTo(place.X + (isPrivate ? NotificationWay : -NotificationWay), half)
            .Delay(half + HoldNotificationOnScreenDuration).Ease(Ease.InOutBack).Owner(Notification).Id(Animations);
        yield return Wait.Seconds(ShowNotificationDuration + HoldNotificationOnScreenDuration);
        Notification.Active = false;
    }
}

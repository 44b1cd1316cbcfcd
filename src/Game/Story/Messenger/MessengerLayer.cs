namespace Nimbara.Story;

/// <summary>The office's chat over the game: who speaks, what was said, and what the player may answer below it.</summary>
public sealed class MessengerLayer : Element
{
    private const float HeaderHeight = 140;
    private const float ButtonHeight = 128;
    private static readonly Edges place = new(28, 176, 28, 358);

    public MessengerLayer() : base("Messenger")
    {
        var still = new Backdrop { Blur = 40 };
        // At once: nobody has seen the map that it shows, and so it need not be drawn again.
        var blur = new UIPanelBlurView { Image = still, FadeInTime = 0 };

        var icon = new Picture("icons/chat") { Color = Palette.Text };
        var title = new Label("Group Chat") { Style = TextStyles.Panel, Color = Palette.Text };
        var barGroup = new Group();
        var bar = new Element("Chat")
        {
            Margin = 0, Components = { barGroup },
            Children =
            {
                new Element("Sign")
                {
                    At = Side.Left, Size = new(96, 96), Offset = new(34, 0), Components = { new Shape { Form = ShapeForm.Hexagon, Corner = 8, Fill = Palette.Yellow } },
                    Children = { new Element { Size = new(56, 56), Components = { icon } } },
                },
                new Element("Title") { Margin = new(150, 0, 40, 0), Components = { title } },
            },
        };

        var scroll = new ScrollView();
        var tap = new Button();
        var thread = new Element("Threads") { Margin = new(0, HeaderHeight, 0, 0), Components = { new Shape { Fill = Color.Clear, TakesTouches = true }, new Mask { ShowsGraphic = false }, scroll, tap } };
        var notificationIcon = new Picture();
        var notification = new Element("Notification")
        {
            Size = new(112, 112), Active = false, Components = { new Shape { Form = ShapeForm.Hexagon, Corner = 10, Fill = Palette.Yellow, Shadow = new(new(0, -8), 12, Palette.Shade.At(0.3f)) } },
            Children = { new Element { Size = new(62, 62), Components = { notificationIcon } } },
        };
        notificationIcon.Color = Palette.Text;

        var next = new PushButton("Next") { Size = new(488, ButtonHeight), Sound = "" };
        var goOn = new PushButton("Continue") { Size = new(488, ButtonHeight), Sound = "" };
        var repliesGroup = new Group();
        var replies = new Element("Replies") { Margin = 0, Components = { repliesGroup, new Row { Spacing = 16, Align = Side.Center } } };

        var (appears, exit, sent, received, switched) =
            (new SFXTrigger("image-appears") { AllowOverlaps = true }, new SFXTrigger("popup-close") { AllowOverlaps = true }, new SFXTrigger("message-sent") { AllowOverlaps = true },
            new SFXTrigger("message-received") { AllowOverlaps = true }, new SFXTrigger("chat-switch") { AllowOverlaps = true });
        var waiting = new Element("Waiting") { Active = false };
        var panel = new Panel("Conversation")
        {
            Margin = place, Surface = { Corner = 60, Fill = Color.Hex("E3F0EF") }, Components = { new PopIn() },
            Children =
            {
                new Element("Paper")
                {
                    Margin = 0, Components = { new Shape { Corner = 60, Fill = Color.Hex("E3F0EF") }, new Mask() },
                    Children =
                    {
                        new Isobars(0.75f),
                        thread,
                        new Element("Header") { Along = Side.Top, Size = new(0, HeaderHeight), Components = { new Shape() }, Children = { bar, new Element("Line") { Along = Side.Bottom, Size = new(0, 3), Components = { new Shape { Fill = Palette.Hairline } } } } },
                    },
                },
                notification,
            },
        };
        var behind = new Button();
        var conversation = new Element("All")
        {
            Margin = 0, Components = { new Shape { Fill = Color.Clear, TakesTouches = true }, behind }, Children = { panel, Below(next), Below(goOn), Below(replies) },
        };

        var messenger = new NimbaraMessenger
        {
            StringSubstitutionDictionary = Assets.TryLoad<StringSubstitutionDictionary>(StringSubstitutionDictionary.Key, out var dictionary) ? dictionary : new(),
            MessengerObject = conversation, BlurEffect = blur, DismissMessageButton = next, ContinueButton = goOn.Button,
            MessageCapsuleTemplate_From = static () => new ReceivedMessage(), MessageCapsuleTemplate_To = static () => new SentMessage(),
            MessageCapsuleAudioComponentTemplate = static () => new VoiceMessage(), EllipsisTemplate = Ellipsis, MessagePoolWaitingTransform = waiting, ScrollRect = scroll,
            ButtonTemplate = static () => new PushButton("Reply") { Size = new(0, ButtonHeight), Grow = 1, Sound = "" },
            ResponseButtonsContainer = replies, ResponseButtonsGroup = repliesGroup, PlayerModel = StoryContent.LoadPlayer(), GlitchedButtonMaterial = BadReception.Effect,
            MessageContainerTemplate = static () => new NimbaraMessengerMessageContainer(), ViewportTransform = thread,
            TopBar = bar, TopBarCanvasGroup = barGroup, TopBarImage = icon, TopBarText = title, GroupChatSprite = "icons/chat", PrivateChatSprite = "icons/person",
            Notification = notification, NotificationImage = notificationIcon, LeftNotificationPosition = new(-420, 500), RightNotificationPosition = new(420, 500),
            SfxImageAppear = appears, SfxExit = exit, SfxMessageSent = sent, SfxMessageRecived = received, SfxChatSwitch = switched,
        };
        tap.Clicked.Add(messenger.OnModalTap);
        behind.Clicked.Add(messenger.OnModalTap);
        next.Clicked.Add(messenger.DismissMessage);

        Tags.Add(InputManager.UICanvasTag);
        Components.Add(new Canvas { Order = Layers.Messenger });
        foreach (var sound in new[] { appears, exit, sent, received, switched })
            Components.Add(sound);
        Children.Add([new Element("Blur") { Margin = 0, Active = false, Components = { still, new Shape { Fill = Palette.Ink.At(0.46f) }, blur } }, conversation, waiting]);
        Components.Add(messenger);
    }

    private static Element Below(Element buttons) => new("Below") { Along = Side.Bottom, Size = new(-88, ButtonHeight), Offset = new(0, 178), Children = { buttons } };

    private static Element Ellipsis() => new("Typing")
    {
        IgnoresLayout = true, At = Side.BottomLeft, Size = new(124, 54), Offset = new(ReceivedMessage.Left, -44), Components = { new TypingDots() },
    };
}

namespace Drennic.Events;

/// <summary>Asks for a pop-up.</summary>
/// <param name="template">What the pop-up is built from.</param>
/// <param name="title">Its title.</param>
/// <param name="id">By which it can be closed; while one with this id is shown, another is refused.</param>
/// <param name="description">Its text.</param>
/// <param name="buttonText">On the button that accepts.</param>
/// <param name="mainImage">Its large picture.</param>
/// <param name="imageAssets">Keys of further pictures.</param>
/// <param name="successCallback">When the player accepts.</param>
/// <param name="closeCallback">When the player closes it, or all pop-ups are closed.</param>
/// <param name="closeOnModalTap">A tap beside it closes it.</param>
/// <param name="showModal">Darkens what lies behind it.</param>
/// <param name="showCloseButton">Gives it a button to close.</param>
/// <param name="destroyOnUnload">Closing destroys it rather than hides it.</param>
/// <param name="playAnimationOnClose">Lets it leave with an animation.</param>
/// <param name="playAnimationOnOpen">Lets it come with an animation.</param>
/// <param name="forceBlurPanelVisible">Keeps its own blurred backdrop.</param>
/// <param name="useSafeArea">Keeps it clear of the screen's cut-outs.</param>
public class PopupShowEvent(
    PopupTemplateType template = PopupTemplateType.General,
    string title = "",
    string id = "",
    string description = "",
    string buttonText = "",
    Sprite? mainImage = null,
    string[]? imageAssets = null,
    Action? successCallback = null,
    Action? closeCallback = null,
    bool closeOnModalTap = true,
    bool showModal = true,
    bool showCloseButton = true,
    bool destroyOnUnload = true,
    bool playAnimationOnClose = false,
    bool playAnimationOnOpen = true,
    bool forceBlurPanelVisible = false,
    bool useSafeArea = true) : PopupEvent
{
    public PopupTemplateType Template { get; set; } = template;
    public string Title { get; set; } = title;
    public string ID { get; set; } = id;
    public string Description { get; set; } = description;
    public string ButtonText { get; set; } = buttonText;
    public Sprite? MainImage { get; set; } = mainImage;
    public string[]? ImageAssets { get; set; } = imageAssets;
    public Action? SuccessCallback { get; set; } = successCallback;
    public Action? CloseCallback { get; set; } = closeCallback;
    public bool CloseOnModalTap { get; set; } = closeOnModalTap;
    public bool ShowModal { get; set; } = showModal;
    public bool ShowCloseButton { get; set; } = showCloseButton;
    public bool DestroyOnUnload { get; set; } = destroyOnUnload;
    public bool PlayAnimationOnClose { get; set; } = playAnimationOnClose;
    public bool PlayAnimationOnOpen { get; set; } = playAnimationOnOpen;
    public bool ForceBlurPanelVisible { get; set; } = forceBlurPanelVisible;
    public bool UseSafeArea { get; set; } = useSafeArea;
}

/// <summary>Asks for a pop-up that shows data. The listeners of <see cref="PopupShowEvent"/> hear it.</summary>
public sealed class PopupShowEvent<T> : PopupShowEvent
{
    public PopupShowEvent(
        PopupTemplateType template = PopupTemplateType.General,
        string title = "",
        string id = "",
        string description = "",
        string buttonText = "",
        Sprite? mainImage = null,
        string[]? imageAssets = null,
        Action? successCallback = null,
        Action? closeCallback = null,
        bool closeOnModalTap = true,
        bool showModal = true,
        bool showCloseButton = true,
        bool destroyOnUnload = true,
        PopupData<T>? popupData = null,
        bool playAnimationOnClose = false,
        bool playAnimationOnOpen = true,
        bool forceBlurPanelVisible = false,
        bool useSafeArea = true)
        : base(template, title, id, description, buttonText, mainImage, imageAssets, successCallback, closeCallback,
            closeOnModalTap, showModal, showCloseButton, destroyOnUnload,
            playAnimationOnClose, playAnimationOnOpen, forceBlurPanelVisible, useSafeArea)
    {
        PopupData = popupData;
        DispatchAs = [typeof(PopupShowEvent)];
    }

    public PopupData<T>? PopupData { get; set; }
}

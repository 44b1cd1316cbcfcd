namespace Drennic.Events;

/// <summary>The tutorial controller is ready.</summary>
public sealed class TutorialInitializedEvent : TutorialEvent;

/// <summary>Every tutorial component has registered.</summary>
public sealed class TutorialAllComponentsInitializedEvent(TutorialController controller) : TutorialEvent
{
    public TutorialController Controller { get; } = controller;
}

/// <summary>Asks the tutorial manager to tear the tutorial down.</summary>
public sealed class TutorialDestroyEvent : TutorialEvent;

/// <summary>Asks to mark every sequence complete and to save.</summary>
public sealed class TutorialForceCompleteEvent(Action? callback = null) : TutorialEvent
{
    public Action? Callback { get; } = callback;
}

/// <summary>A step began.</summary>
public sealed class TutorialStepEnterEvent(TutorialSequenceID sequenceID, TutorialStep tutorialStep) : TutorialEvent
{
    public TutorialSequenceID SequenceID { get; } = sequenceID;
    public TutorialStep TutorialStep { get; } = tutorialStep;
}

/// <summary>A step ended.</summary>
public sealed class TutorialStepExitEvent(TutorialStep tutorialStep, TutorialSequenceID sequenceID) : TutorialEvent
{
    public TutorialStep TutorialStep { get; } = tutorialStep;
    public TutorialSequenceID SequenceID { get; } = sequenceID;
}

/// <summary>Reports that the condition of a step was met.</summary>
public sealed class TutorialStepCompleteEvent(TutorialSequenceID sequenceID, TutorialStepType type, string arg1 = "", string arg2 = "")
    : TutorialEvent
{
    public TutorialSequenceID SequenceID { get; } = sequenceID;
    public TutorialStepType StepType { get; } = type;
    public string Arg1 { get; } = arg1;
    public string Arg2 { get; } = arg2;
}

/// <summary>Asks the tutorial controller to reset its overlays.</summary>
public sealed class TutorialResetViewEvent : TutorialEvent;

/// <summary>Registers a tutorial component with the controller.</summary>
public sealed class TutorialComponentRegisterEvent(TutorialComponent tutorialObjectComponent) : TutorialEvent
{
    public TutorialComponent TutorialObjectComponent { get; } = tutorialObjectComponent;
}

/// <summary>Unregisters a tutorial component.</summary>
public sealed class TutorialComponentUnregisterEvent(TutorialComponent tutorialObjectComponent) : TutorialEvent
{
    public TutorialComponent TutorialObjectComponent { get; } = tutorialObjectComponent;
}

/// <summary>Shows the finger, or the arrow turned by the rotation.</summary>
public sealed class TutorialShowPointerEvent(bool asFinger, Vector3 position, Vector3 rotation, bool animate) : TutorialEvent
{
    public Vector3 Position { get; } = position;
    public Vector3 Rotation { get; } = rotation;
    public bool AsFinger { get; } = asFinger;
    public bool Animate { get; } = animate;

    /// <summary>What it points at: it is seen, and moves, with it.</summary>
    public Element? Target { get; init; }
}

/// <summary>Hides the finger pointer or the arrow.</summary>
public sealed class TutorialHidePointerEvent(bool asFinger) : TutorialEvent
{
    public bool AsFinger { get; } = asFinger;
}

/// <summary>Shows the drag pointer moving from one place to the other.</summary>
public sealed class TutorialShowMergePointerEvent(Vector3 start, Vector3 end) : TutorialEvent
{
    public Vector3 StartPosition { get; } = start;
    public Vector3 EndPosition { get; } = end;

    /// <inheritdoc cref="TutorialShowPointerEvent.Target"/>
    public Element? Target { get; init; }
}

/// <summary>Hides the drag pointer.</summary>
public sealed class TutorialHideMergePointerEvent : TutorialEvent;

/// <summary>Darkens the screen except a hole over the target.</summary>
/// <param name="targetRect">What to point out; the view's own target, with a warning, when null.</param>
/// <param name="maskSprite">The shape of the hole, or null for the view's own.</param>
/// <param name="offset">Moves the hole away from the target.</param>
/// <param name="scaleMultiplier">Size of the hole.</param>
/// <param name="followTransform">Keeps the hole on a moving target.</param>
/// <param name="isInvisible">Only keeps touches away.</param>
public sealed class TutorialDarkenEvent(
    Element? targetRect,
    Sprite? maskSprite,
    Vector3 offset,
    float scaleMultiplier = 1,
    bool followTransform = false,
    bool isInvisible = false) : TutorialEvent
{
    public Element? TargetRect { get; } = targetRect;
    public Sprite? MaskSprite { get; } = maskSprite;
    public Vector3 Offset { get; } = offset;
    public float ScaleMultiplier { get; } = scaleMultiplier;
    public bool FollowTransform { get; } = followTransform;
    public bool IsInvisible { get; } = isInvisible;

    /// <summary>Stays light, too: the player can put either onto the other.</summary>
    public Element? Partner { get; init; }
}

/// <summary>Removes the darkening.</summary>
public sealed class TutorialDarkenRemoveEvent : TutorialEvent;

/// <summary>Moves the instruction bubble, with the face of a character unless that is the player.</summary>
public sealed class TutorialShowInstructionEvent(
    Vector3 position,
    string overrideInstructionText = "",
    CharacterType characterType = CharacterType.PLAYER,
    ExpressionType expressionType = ExpressionType.Default) : TutorialEvent
{
    public Vector3 Position { get; } = position;

    /// <summary>Replaces the bubble's text unless empty.</summary>
    public string OverrideInstructionText { get; } = overrideInstructionText;

    public CharacterType CharacterType { get; } = characterType;
    public ExpressionType ExpressionType { get; } = expressionType;

    /// <summary>Whose current step speaks. Without words, it shows nothing.</summary>
    public TutorialSequenceID SequenceID { get; init; }

    /// <summary>What it speaks of: the words are seen only while that is.</summary>
    public Element? Target { get; init; }
}

/// <summary>Hides the instruction bubble.</summary>
public sealed class TutorialHideInstructionEvent : TutorialEvent;

/// <summary>Completes a sequence.</summary>
public sealed class TutorialCompleteTutorialSequenceEvent(TutorialSequenceID sequenceID) : TutorialEvent
{
    public TutorialSequenceID SequenceID { get; } = sequenceID;
}

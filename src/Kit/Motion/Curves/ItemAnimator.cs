using static Nimbara.Animation.AnimationProfile.TransformAttribute;

namespace Nimbara.Animation;

/// <summary>
/// Plays groups of curves by name on its element. Several may play at once; where two move the same thing, the later
/// one in the list wins. What a group has moved stays where it is when the group ends.
/// </summary>
/// <remarks>It can play nothing before its first frame. An empty name means all groups.</remarks>
public sealed class ItemAnimator(params IReadOnlyList<AnimationGroup> animationGroups) : Component
{
    private const float MinDistance = 0.01f;

    private GroupTimer[] timers = [];
    private SceneObject? destroyObject;
    private SceneObject? affectTransform;

    /// <summary>The item's image; the one beside the animator unless given.</summary>
    public Graphic? ItemImage { get; set; }

    public bool IsPlaying
    {
        get;
        private set
        {
            var ends = field && !value;
            field = value;
            if (ends)
                OnAnimationComplete?.Invoke();
        }
    }

    /// <summary>Called when the last animation has ended, for whatever reason.</summary>
    public event Action? OnAnimationComplete;

    public void Init()
    {
        timers = [.. animationGroups.Select(static group => new GroupTimer(group))];
        ItemImage ??= Owner.Get<Picture>();
    }

    public void Play(string groupName)
    {
        if (Find(groupName) is { } timer)
            Start(timer);
    }

    /// <param name="groupName">The group.</param>
    /// <param name="effectTargetImage">What the group moves and shows from now on.</param>
    public void Play(string groupName, Graphic effectTargetImage)
    {
        if (Find(groupName) is not { } timer)
            return;
        timer.AssignedImage ??= effectTargetImage;
        timer.AssignedImage.Enabled = true;
        Start(timer);
    }

    /// <param name="groupName">The group.</param>
    /// <param name="startVector">Where its positions begin, counted from the parent.</param>
    /// <param name="endVector">Where they end.</param>
    public void Play(string groupName, Vector3 startVector, Vector3 endVector)
    {
        if (Find(groupName) is not { } timer)
        {
            Log.Warning($"There is no group timer by name {groupName}. Not playing animation.");
            return;
        }

        (timer.PositionStart, timer.PositionEnd) = (startVector, endVector);
        Start(timer);
    }

    /// <param name="groupName">The group, or all.</param>
    /// <param name="resetProperties">Also takes back what was faded and what effects were set to.</param>
    public void Stop(string groupName, bool resetProperties)
    {
        if (!IsPlaying)
            return;
        foreach (var timer in Matching(groupName))
        {
            timer.IsPlaying = false;
            timer.AssignedImage?.Enabled = false;
        }

        if (!timers.Any(static timer => timer.IsPlaying))
            IsPlaying = false;
        if (!resetProperties)
            return;
        ResetPropertiesOfType(Alpha, groupName);
        ResetPropertiesOfType(MaterialParam, groupName);
    }

    /// <summary>Halts everything that plays; a named group stays halted when the others resume.</summary>
    public void Pause(string groupName)
    {
        if (!IsPlaying)
            return;
        foreach (var timer in Matching(groupName))
        {
            timer.IsPlaying = false;
            IsPlaying = false;
        }
    }

    /// <summary>Goes on where the group would be now if it had not been paused.</summary>
    public void Resume(string groupName)
    {
        if (Find(groupName) is not { } timer)
            return;
        timer.IsPlaying = IsPlaying = true;
        ItemImage?.Enabled = true;
    }

    public bool GetPlayingStatus(string groupName) => Find(groupName) is { IsPlaying: true };

    /// <summary>Destroys the object when everything has ended by itself.</summary>
    public void DestroyOnComplete(SceneObject objectToDestroy) => destroyObject = objectToDestroy;

    public void ResetPropertiesOfType(AnimationProfile.TransformAttribute attribute, string groupName)
    {
        foreach (var timer in Matching(groupName))
        {
            foreach (var profile in timer.Group.Profiles)
            {
                if (profile.TransformAspect == attribute)
                    Reset(timer, profile);
            }
        }
    }

    protected override void OnStarted() => Init();

    protected override void OnUpdate()
    {
        if (!IsPlaying)
            return;
        var isAnyRunning = false;
        foreach (var timer in timers)
        {
            if (!timer.IsPlaying)
                continue;
            timer.IsPlaying = Advance(timer);
            isAnyRunning |= timer.IsPlaying;
            if (!timer.IsPlaying && timer.Group.HideImageOnComplete)
                ItemImage?.Enabled = false;
        }

        if (isAnyRunning)
            return;
        if (destroyObject.Exists())
            destroyObject.Destroy();
        IsPlaying = false;
    }

    private void Start(GroupTimer timer)
    {
        timer.PlayTime = Clock.Time;
        timer.IsPlaying = IsPlaying = true;
        affectTransform = timer.AssignedImage?.Owner ?? Owner;
        ItemImage?.Enabled = true;
    }

    /// <returns>Whether the group goes on.</returns>
    private bool Advance(GroupTimer timer)
    {
        var isRunning = false;
        foreach (var profile in timer.Group.Profiles)
        {
            if (profile is { UseFixedSpeed: true, IsLooping: false, TransformAspect: Position })
            {
                isRunning = MoveOn(timer, profile);
                continue;
            }

            var played = (float)(Clock.Time - timer.PlayTime);
            // Without a duration it is at its end at once.
            var share = profile.Speed <= 0 ? 1 : profile.IsLooping ? played % profile.Speed / profile.Speed : Math.Min(played / profile.Speed, 1);
            isRunning |= profile.Speed > 0 && (profile.IsLooping || share < 1);
            Apply(timer, profile, profile.AnimateCurve.At(share));
        }

        return isRunning;
    }

    private void Apply(GroupTimer timer, AnimationProfile profile, float value)
    {
        var image = timer.AssignedImage ?? ItemImage;
        switch (profile.TransformAspect)
        {
            case Position:
                MoveTo(timer.PositionStart + (timer.PositionEnd - timer.PositionStart) * value);
                break;
            case Rotation:
                affectTransform!.LocalAngles = value * profile.StartTransform;
                break;
            case Scale:
                affectTransform!.LocalScale = value * profile.StartTransform;
                break;
            case Alpha:
                image?.Color = image.Color.At(value);
                break;
            case MaterialParam:
                image?.Effect?.Set(profile.ProgressParam, value);
                break;
        }
    }

    /// <summary>One step to the end position, at a speed.</summary>
    /// <returns>Whether there is still some way to go.</returns>
    private bool MoveOn(GroupTimer timer, AnimationProfile profile)
    {
        var position = affectTransform!.LocalPosition;
        var way = timer.PositionEnd - timer.PositionStart;
        if (way.Length() <= 1e-5f)
            return Vector3.Distance(position, timer.PositionEnd) > MinDistance;

        // Moves along the direction of the way, so that an item that is off its line arrives, too.
        var direction = Vector3.Normalize(way);
        var rest = Vector3.Dot(timer.PositionEnd - position, direction);
        if (rest <= MinDistance || profile.Speed <= 0)
        {
            MoveTo(timer.PositionEnd);
            return false;
        }

        var step = Clock.Delta * profile.Speed * profile.AnimateCurve.At(1 - rest / way.Length());
        MoveTo(position + direction * Math.Min(Math.Max(step, MinDistance), rest));
        return true;
    }

    private void MoveTo(Vector3 position) =>
        affectTransform!.LocalPosition = float.IsNaN(position.X + position.Y + position.Z) ? Vector3.Zero : position;

    private void Reset(GroupTimer timer, AnimationProfile profile)
    {
        var target = affectTransform ?? Owner;
        switch (profile.TransformAspect)
        {
            case Position:
                target.LocalPosition = Vector3.Zero;
                break;
            case Rotation:
                target.LocalAngles = Vector3.Zero;
                break;
            case Scale:
                target.LocalScale = Vector3.One;
                break;
            default:
                Apply(timer, profile, 1);
                break;
        }
    }

    private GroupTimer? Find(string groupName) => Array.Find(timers, timer => timer.Group.GroupName == groupName);

    private IEnumerable<GroupTimer> Matching(string groupName) =>
        timers.Where(timer => groupName.Length == 0 || timer.Group.GroupName == groupName);
}

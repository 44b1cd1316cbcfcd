using System.Numerics;

namespace Nimbara.Engine;

public enum LoopKind
{
    Restart,
    Yoyo,
}

/// <summary>A change of a value over time. Options are chained right after it is made; it starts in step 5 of the frame.</summary>
public abstract class Tween
{
    public const int Forever = -1;

    public bool IsPlaying => throw new NotImplementedException();

    /// <summary>Completed, killed, or its target is gone.</summary>
    public bool IsOver => throw new NotImplementedException();

    public Tween Delay(float seconds) => throw new NotImplementedException();
    public Tween Ease(Ease ease, float overshoot = 1.70158f) => throw new NotImplementedException();
    public Tween Ease(Curve curve) => throw new NotImplementedException();
    public Tween Loop(int times, LoopKind kind = LoopKind.Restart) => throw new NotImplementedException();
    public Tween Id(object id) => throw new NotImplementedException();

    /// <summary>Ends with this component or object, and is found by it.</summary>
    public Tween Owner(object owner) => throw new NotImplementedException();
    public Tween RealTime(bool real = true) => throw new NotImplementedException();
    public Tween Paused() => throw new NotImplementedException();

    public Tween OnStarted(Action action) => throw new NotImplementedException();
    public Tween OnStep(Action action) => throw new NotImplementedException();
    public Tween OnPass(Action action) => throw new NotImplementedException();
    public Tween OnCompleted(Action action) => throw new NotImplementedException();
    public Tween OnKilled(Action action) => throw new NotImplementedException();

    public void Play() => throw new NotImplementedException();
    public void Pause() => throw new NotImplementedException();
    public void Restart() => throw new NotImplementedException();
    public void Kill() => throw new NotImplementedException();
    /// <summary>Jumps to the end; an endless one goes on.</summary>
    public void Complete(bool withCallbacks = true) => throw new NotImplementedException();

    /// <summary>For routines: ends when the tween is over.</summary>
    public Wait Finished => Wait.Until(() => IsOver);
}

/// <summary>Tweens one after another, side by side, or at given times.</summary>
public sealed class Sequence : Tween
{
    public Sequence Append(Tween tween) => throw new NotImplementedException();
    /// <summary>Beside the one appended last.</summary>
    public Sequence Join(Tween tween) => throw new NotImplementedException();
    public Sequence Insert(float at, Tween tween) => throw new NotImplementedException();
    public Sequence Interval(float seconds) => throw new NotImplementedException();
    public Sequence Call(Action action) => throw new NotImplementedException();
}

/// <summary>Makes tweens, and controls them by owner, id or all together.</summary>
public static class Tweens
{
    public static Ease DefaultEase => Nimbara.Engine.Ease.OutQuad;

    public static Tween To(Func<float> get, Action<float> set, float end, float duration) => throw new NotImplementedException();
    public static Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 end, float duration) => throw new NotImplementedException();
    public static Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float duration) => throw new NotImplementedException();
    public static Tween To(Func<Color> get, Action<Color> set, Color end, float duration) => throw new NotImplementedException();
    public static Sequence Sequence() => throw new NotImplementedException();
    /// <summary>Calls after a time.</summary>
    public static Tween Delayed(float seconds, Action action) => throw new NotImplementedException();

    public static bool IsTweening(object ownerOrId) => throw new NotImplementedException();
    public static void Kill(object ownerOrId, bool complete = false) => throw new NotImplementedException();
    public static void Pause(object ownerOrId) => throw new NotImplementedException();
    public static void Play(object ownerOrId) => throw new NotImplementedException();
    public static void KillAll(bool complete = false) => throw new NotImplementedException();
    public static void CompleteAll() => throw new NotImplementedException();
}

/// <summary>The changes that the game makes most, owned by what they change.</summary>
public static class TweenTargets
{
    public static Tween MoveTo(this SceneObject target, Vector3 position, float duration) => throw new NotImplementedException();
    public static Tween MoveToLocal(this SceneObject target, Vector3 position, float duration) => throw new NotImplementedException();
    public static Tween OffsetTo(this Element target, Vector2 offset, float duration) => throw new NotImplementedException();
    public static Tween SizeTo(this Element target, Vector2 size, float duration) => throw new NotImplementedException();
    public static Tween ScaleTo(this SceneObject target, float scale, float duration) => throw new NotImplementedException();
    public static Tween ScaleTo(this SceneObject target, Vector3 scale, float duration) => throw new NotImplementedException();
    public static Tween RotateTo(this SceneObject target, Vector3 angles, float duration) => throw new NotImplementedException();
    /// <summary>Swells and swings back.</summary>
    public static Tween PunchScale(this SceneObject target, Vector3 strength, float duration, int vibrations = 10, float elasticity = 1) => throw new NotImplementedException();
    public static Tween ColorTo(this Graphic target, Color color, float duration) => throw new NotImplementedException();
    public static Tween FadeTo(this Graphic target, float opacity, float duration) => throw new NotImplementedException();
    public static Tween FadeTo(this Group target, float opacity, float duration) => throw new NotImplementedException();
    public static Tween FillTo(this Picture target, float amount, float duration) => throw new NotImplementedException();
    public static Tween ScrollTo(this ScrollView target, Vector2 position, float duration) => throw new NotImplementedException();
}

using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Shortcuts for the most common tweens. Each one ends when its target is destroyed.</summary>
public static class TweenTargets
{
    public static Tween MoveTo(this SceneObject target, Vector3 position, float duration) =>
        Tweens.Make(target, () => target.Position, value => target.Position = value, position, duration, Vector3.Lerp);

    public static Tween MoveToLocal(this SceneObject target, Vector3 position, float duration) =>
        Tweens.Make(target, () => target.LocalPosition, value => target.LocalPosition = value, position, duration, Vector3.Lerp);

    public static Tween OffsetTo(this Element target, Vector2 offset, float duration) =>
        Tweens.Make(target, () => target.Offset, value => target.Offset = value, offset, duration, Vector2.Lerp);

    public static Tween OffsetXTo(this Element target, float x, float duration) =>
        Tweens.Make(target, () => target.Offset.X, value => target.Offset = target.Offset with { X = value }, x, duration, float.Lerp);

    public static Tween OffsetYTo(this Element target, float y, float duration) =>
        Tweens.Make(target, () => target.Offset.Y, value => target.Offset = target.Offset with { Y = value }, y, duration, float.Lerp);

    public static Tween SizeTo(this Element target, Vector2 size, float duration) =>
        Tweens.Make(target, () => target.Size, value => target.Size = value, size, duration, Vector2.Lerp);

    public static Tween ScaleTo(this SceneObject target, float scale, float duration) => target.ScaleTo(new Vector3(scale), duration);

    public static Tween ScaleTo(this SceneObject target, Vector3 scale, float duration) =>
        Tweens.Make(target, () => target.LocalScale, value => target.LocalScale = value, scale, duration, Vector3.Lerp);

    public static Tween ScaleXTo(this SceneObject target, float x, float duration) =>
        Tweens.Make(target, () => target.LocalScale.X, value => target.LocalScale = target.LocalScale with { X = value }, x, duration, float.Lerp);

    /// <summary>Scales up and swings back.</summary>
    /// <param name="strength">The most that is added to the scale.</param>
    /// <param name="duration">In seconds.</param>
    /// <param name="vibrations">Swings per second; there is at least one to each side.</param>
    /// <param name="elasticity">How far it swings to the other side, from 0 (not at all) to 1 (just as far).</param>
    public static Tween PunchScale(this SceneObject target, Vector3 strength, float duration, int vibrations = 10, float elasticity = 1)
    {
        var swings = Math.Max(2, MathF.Round(vibrations * duration));
        return Tweens.Make(target, () => target.LocalScale, value => target.LocalScale = value, strength, duration, (start, most, t) =>
        {
            var swing = MathF.Sin(t * swings * MathF.PI) * (1 - t);
            return start + most * (swing < 0 ? swing * elasticity : swing);
        }).Ease(Ease.Linear);
    }

    /// <summary>Rotates the shorter way to these angles, see <see cref="SceneObject.LocalAngles"/>.</summary>
    public static Tween RotateTo(this SceneObject target, Vector3 angles, float duration) =>
        Tweens.Make(target, () => target.LocalRotation, value => target.LocalRotation = value, Angles.ToRotation(angles), duration, Quaternion.Slerp);

    public static Tween ColorTo(this Graphic target, Color color, float duration) =>
        Tweens.Make(target, () => target.Color, value => target.Color = value, color, duration, Color.Mix);

    /// <summary>Fades only the opacity of its colour.</summary>
    public static Tween FadeTo(this Graphic target, float opacity, float duration) =>
        Tweens.Make(target, () => target.Color.A, value => target.Color = target.Color.At(value), opacity, duration, float.Lerp);

    public static Tween FadeTo(this Group target, float opacity, float duration) =>
        Tweens.Make(target, () => target.Opacity, value => target.Opacity = value, opacity, duration, float.Lerp);

    public static Tween FontSizeTo(this Label target, float size, float duration) =>
        Tweens.Make(target, () => target.Style.Size, value => target.Style = target.Style with { Size = value }, size, duration, float.Lerp);

    public static Tween ScrollTo(this ScrollView target, Vector2 position, float duration) =>
        Tweens.Make(target, () => target.Position, value => target.Position = value, position, duration, Vector2.Lerp);
}

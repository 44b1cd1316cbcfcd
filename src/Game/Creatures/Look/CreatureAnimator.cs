namespace Nimbara.Creatures;

/// <summary>Animates a figure: it flies, leans into turns, looks about, and shows joy on request.</summary>
[ExecutionOrder(50)] // After the creature has moved.
public sealed class CreatureAnimator(CreatureSkin skin) : Component
{
    /// <summary>How long the change from flying to joy takes, and back, in seconds.</summary>
    private const float Change = 0.5f;

    /// <summary>Degrees of lean for each degree a second that it turns.</summary>
    private const float Lean = 4;

    private const float MostLean = 16;

    private readonly Movement fly = skin.Figure.Movements["fly"];
    private readonly Movement glad = skin.Figure.Movements["emote"];
    private readonly Movement left = skin.Figure.Movements["look_left"];
    private readonly Movement right = skin.Figure.Movements["look_right"];

    private double time = -1;
    private float gladTime;
    private float heading;
    private float lean;

    /// <summary>Set to show joy once. Goes off by itself.</summary>
    public bool Emote { get; set; }

    /// <summary>How far it looks aside: -1 for all the way to its left, 1 to its right.</summary>
    public float X { get; set; }

    /// <summary>The speed of all movements.</summary>
    public float Speed { get; set; } = 1;

    protected override void OnStarted()
    {
        // So that no two creatures beat their fins in step.
        time = Chance.Value * fly.Seconds;
        heading = Heading;
    }

    protected override void OnLateUpdate()
    {
        time += Clock.Delta * Speed;
        skin.Pose.Play(fly, time);
        if (Emote)
            BeGlad();
        if (X != 0)
            skin.Pose.Add(X < 0 ? left : right, Math.Min(1, Math.Abs(X)));
        LeanOver();
    }

    private float Heading => MathF.Atan2(Owner.Forward.X, Owner.Forward.Z) * 180 / MathF.PI;

    private void BeGlad()
    {
        gladTime += Clock.Delta * Speed;
        var share = Math.Clamp(Math.Min(gladTime, glad.Seconds - gladTime) / Change, 0, 1);
        skin.Pose.Mix(glad, Math.Min(gladTime, glad.Seconds * 0.999f), share * share * (3 - 2 * share));
        if (gladTime >= glad.Seconds)
            (Emote, gladTime) = (false, 0);
    }

    private void LeanOver()
    {
        if (Clock.Delta <= 0)
            return;
        var (before, now) = (heading, Heading);
        heading = now;
        var turn = MathF.IEEERemainder(now - before, 360) / Clock.Delta;
        // A creature that was moved elsewhere has not turned.
        var wanted = Math.Abs(turn) > 90 ? 0 : Math.Clamp(-turn * Lean, -MostLean, MostLean);
        lean += (wanted - lean) * Math.Min(1, Clock.Delta);
        Owner.LocalAngles = new Vector3(0, 0, lean);
    }
}

using System.Numerics;
using System.Runtime.InteropServices;

namespace Nimbara.Engine;

/// <summary>
/// What is visible in a frame, in drawing order. Comparing the lists of two frames shows what changed, so nothing has
/// to report that it moved, appeared or faded.
/// </summary>
internal sealed class DrawList
{
    private readonly List<DrawStep> steps = [];

    /// <summary>How many layers and clips have not been ended yet.</summary>
    private int open;

    /// <summary>Whether the world below the canvases is completely covered.</summary>
    public bool HidesWorld { get; private set; }

    public Span<DrawStep> Steps => CollectionsMarshal.AsSpan(steps);

    public void Clear()
    {
        steps.Clear();
        open = 0;
        HidesWorld = false;
    }

    public void Add(in DrawStep step) => steps.Add(step);

    /// <summary>The next step hides everything before it.</summary>
    public void Cover()
    {
        // Layers and clips must stay balanced.
        if (open > 0)
            return;
        steps.Clear();
        HidesWorld = true;
    }

    /// <returns>To be passed to <see cref="End"/>.</returns>
    public int Begin(in DrawStep step)
    {
        open++;
        steps.Add(step);
        return steps.Count - 1;
    }

    public void End(int begin)
    {
        open--;
        var step = steps[begin];
        var isEmpty = begin == steps.Count - 1;
        if (isEmpty && step.Kind is not StepKind.Stencil)
        {
            steps.RemoveAt(begin);
            return;
        }

        if (step.Kind is StepKind.Layer && begin == steps.Count - 2 && steps[^1] is { Kind: StepKind.Graphic } only)
        {
            // One graphic alone can fade by itself.
            var tint = only.Placing.Tint;
            steps[begin] = only with { Placing = only.Placing with { Tint = tint.At(tint.A * step.Placing.Tint.A) } };
            steps.RemoveAt(begin + 1);
            return;
        }

        if (step.Bounds.IsEmpty)
        {
            for (var i = begin + 1; i < steps.Count; i++)
                step = step with { Bounds = step.Bounds.With(steps[i].Bounds) };
            steps[begin] = step;
        }

        steps.Add(new DrawStep(StepKind.End, step.Bounds));
    }

    /// <summary>The steps below one of them, without the layers and clips that begin just before it.</summary>
    public Span<DrawStep> StepsBefore(int index)
    {
        while (index > 0 && Steps[index - 1].Kind is (StepKind.Layer or StepKind.Stencil or StepKind.Clip))
            index--;
        return Steps[..index];
    }

    /// <summary>Adds the pixels in which two pictures differ.</summary>
    public static void Compare(ReadOnlySpan<DrawStep> old, ReadOnlySpan<DrawStep> now, ChangedArea changes)
    {
        var same = old.CommonPrefixLength(now);
        old = old[same..];
        now = now[same..];
        if (old.Length != now.Length)
        {
            // Something was added or removed; the steps after it are often the same.
            while (old is [.., var lastOld] && now is [.., var lastNow] && lastOld == lastNow)
            {
                old = old[..^1];
                now = now[..^1];
            }
        }

        for (var i = 0; i < Math.Max(old.Length, now.Length); i++)
        {
            if (i < old.Length && i < now.Length && old[i] == now[i])
                continue;
            if (i < old.Length && i < now.Length && old[i].Subject == now[i].Subject)
                changes.AddWay(Vector2.Distance(old[i].Placing.ToPixels.Translation, now[i].Placing.ToPixels.Translation));
            if (i < old.Length)
                changes.Add(old[i].Bounds);
            if (i < now.Length)
                changes.Add(now[i].Bounds);
        }
    }
}

using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Engine;

/// <summary>The one test for "is it still there", also for a null reference.</summary>
public static class Existence
{
    public static bool Exists([NotNullWhen(true)] this SceneObject? sceneObject) => sceneObject is { IsDestroyed: false };

    public static bool Exists([NotNullWhen(true)] this Component? component) => component is { IsDestroyed: false };
}

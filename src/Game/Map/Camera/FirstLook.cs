using System.Collections;

namespace Nimbara.Maps;

/// <summary>
/// Looks at the map from above while the player is still elsewhere, in a picture too small to cost much: all that the
/// graphics card has to learn, of the land and of who flies over it, it learns then.
/// </summary>
internal sealed class FirstLook(Camera eye) : Component
{
    private const float Seconds = 15;

    /// <summary>Frames between two pictures.</summary>
    private const int Rest = 20;

    private const float Height = 150;

    protected override void OnCreated() => EventManager.SubscribeOnce<MapInitializedEvent>(_ => Run(Look()));

    private IEnumerator Look()
    {
        var looker = Owner.AddChild(new SceneObject("First look")
        {
            LocalPosition = new(0, Height, 0), LocalAngles = new(90, 0, 0),
            Components = { new Camera { Target = new DrawnTexture(32, 32), FieldOfView = 140, Rest = Rest, Far = eye.Far, Background = eye.Background } },
        });
        var end = Clock.RealTime + Seconds;
        yield return Wait.Until(() => Clock.RealTime > end || eye.Owner.Active);
        looker.Destroy();
    }
}

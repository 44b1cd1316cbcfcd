using System.Collections;

namespace Nimbara.Maps;

/// <summary>
/// Looks at the map while the player is still elsewhere, in a picture too small to cost much: all that the graphics card
/// has to learn, it learns then.
/// </summary>
internal sealed class FirstLook(Camera eye) : Component
{
    private const float Seconds = 5;

    /// <summary>Frames between two pictures.</summary>
    private const int Rest = 12;

    protected override void OnCreated() => EventManager.SubscribeOnce<MapInitializedEvent>(_ => Run(Look()));

    private IEnumerator Look()
    {
        var place = eye.Owner;
        var looker = Owner.AddChild(new SceneObject("First look")
        {
            Components = { new Camera { Target = new DrawnTexture(16, 32), Rest = Rest, Near = eye.Near, Far = eye.Far, Background = eye.Background } },
        });
        for (var end = Clock.RealTime + Seconds; Clock.RealTime < end && !place.Active;)
        {
            (looker.Position, looker.Rotation) = (place.Position, place.Rotation);
            yield return null;
        }

        looker.Destroy();
    }
}

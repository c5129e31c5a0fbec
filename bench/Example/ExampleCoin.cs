/*
 * Builds a spinning coin with a sensor collider and pays it out when the sword touches it. OnFrame
 * only turns it; OnSensorBegan marks it as taken, plays the sound, tells the screen and starts the
 * tweens that end in its removal.
 */
namespace Ashbrand.Bench;

/// <summary>Turns over the road until the sword takes it.</summary>
public sealed class ExampleCoin : Component
{
    /// <summary>Coins lean back, so that their faces mirror the sky and not the road.</summary>
    const float Tilt = 14;
    const float FlySeconds = .45f;

    public float DegreesASecond = 137;
    public SoundClip? Sound;

    float turn;
    bool isTaken;

    public static void Build(Vector3 place)
    {
        var coin = Entity.New("Coin");
        coin.Position = place;
        coin.Add<Renderer>(renderer =>
        {
            renderer.Mesh = Catalog.Load<Mesh>("Models/Coin");
            renderer.GroundShade = .34f;
        });
        coin.Add<Collider>(collider =>
        {
            collider.Shape = new Ball { Radius = .4f };
            collider.IsSensor = true;
        });
        coin.Add<SoundSource>();
        coin.Add<ExampleCoin>(component =>
            component.Sound = Catalog.Load<SoundClip>("Sounds/SFX_Collect")
        );
    }

    protected override void OnFrame()
    {
        turn = (turn + DegreesASecond * Clock.Delta) % 360;
        // The part with Z sets neighbours apart: coins one metre from each other are turned by 3
        // degrees more.
        Entity.LocalRotation =
            Entity.RotationOf(Tilt, 0, 0) * Entity.RotationOf(0, turn + Entity.Position.Z * 3, 0);
    }

    protected override void OnSensorBegan(in Contact contact)
    {
        // A taken coin still exists while it flies, so without the flag a second touch would pay
        // again.
        if (isTaken || contact.Entity.Above<ExampleHand>() == null)
            return;
        isTaken = true;
        if (Sound != null)
            Get<SoundSource>()!.PlayOnce(Sound);
        Scenes.First<ExampleScreen>()?.Earn(1);
        Tween.Move(Entity, Entity.Position + new Vector3(0, 2.5f, 0), FlySeconds);
        // Removal waits for the end of the shrinking, which lasts as long as the flight.
        Tween.Scale(Entity, 0, FlySeconds).With(Ease.InBack).WhenDone(Entity.Remove);
    }
}

using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>At the foot of the tower: from here the player climbs.</summary>
public sealed class PlayerHighScoreMoveDirectionChanger : Component
{
    protected override void OnSensorBegan(in Contact contact)
    {
        if (contact.IsPlayer())
            ReactiveMessageHelper.Publish(new HighScoreMoveDirectionChangerEnterREvent());
    }
}

/// <summary>Behind the prize road, and at the end of the first sectors: the run is won.</summary>
public sealed class HighScoreSwordLevelFinishDoor : Component
{
    bool isEntered;

    protected override void OnCreated() => Get<Collider>()?.IsSensor = true;

    protected override void OnSensorBegan(in Contact contact)
    {
        if (isEntered || !contact.IsPlayer())
            return;
        isEntered = true;
        // The player runs on through it: the level must not count again, nor the next one begin.
        Above<SectorDoor>()?.Remove();
        ReactiveMessageHelper.Publish(
            new OnHighScoreEndedREvent(IsHorizontalHighScore: true, IsFinishedSwordDoor: true)
        );
    }
}

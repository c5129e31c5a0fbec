/*
 * Compares the player's Z with this entity's each frame and, once the player is more than 1.5
 * ahead, slides the entity down and back by 3. An entity at Z 10 starts when the player passes
 * 11.5 and heads for Z 7.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>Sinks out of sight once the player has passed. Nobody calls it.</summary>
public sealed class ObjectCloser : Component
{
    const float Offset = 1.5f;
    const float Depth = 3;
    const float Seconds = .75f;

    Player? player;

    protected override void OnCreated() => player = Singleton.Get<Player>();

    protected override void OnFrame()
    {
        if (player == null || player.Entity.Position.Z <= Entity.Position.Z + Offset)
            return;
        // Switched off first, so that later frames do not start the tweens again.
        On = false;
        Tween.MoveZ(Entity, Entity.Position.Z - Depth, Seconds);
        Tween.MoveY(Entity, Entity.Position.Y - Depth, Seconds);
    }
}

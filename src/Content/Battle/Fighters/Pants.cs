/*
 * Shows puffs and sweat at a fighter's head while his stamina is low. `Build` hangs two emitters
 * under one root and adds the component that holds them to the fighter. In each late frame the
 * component moves the root to the head and starts or stops both emitters.
 */
using Ashbrand.Game.Battle;

namespace Ashbrand.Content.Battle;

/// <summary>Who is out of breath puffs and sweats until he can strike again.</summary>
public sealed class Pants : Component
{
    /// <summary>Share of the whole breath at which he has caught it again.</summary>
    public const float Enough = .4f;

    public BattleCharacter? Fighter;
    public Entity? Head;
    public List<Particles> Clouds = [];

    internal static void Build(BattleCharacter fighter, Entity head)
    {
        var root = Entity.New("Breath", fighter.Entity);
        var puffs = Add(root, "Puffs", new Vector3(0, .1f, .5f));
        puffs.Rate = 7;
        puffs.Speed = new(.5f, .9f);
        puffs.Spread = 25;
        puffs.Push = new Vector3(0, .5f, 0);
        puffs.Life = new(.5f, .8f);
        puffs.Size = new(.22f, .44f);
        puffs.Palette = [Colour.White, Colour.Of(0xE8F4FF)];
        var sweat = Add(root, "Sweat", new Vector3(0, .45f, -.05f));
        sweat.Rate = 9;
        sweat.Speed = new(1.2f, 1.9f);
        sweat.Spread = 60;
        sweat.Gravity = 6;
        sweat.Life = new(.35f, .55f);
        sweat.Size = new(.11f, .18f);
        sweat.Stretch = .03f;
        sweat.Palette = [Colour.Of(0x2FA8FF), Colour.Of(0x7FD8FF)];
        fighter.Entity.Add<Pants>(it =>
            (it.Fighter, it.Head, it.Clouds) = (fighter, head, [puffs, sweat])
        );
    }

    static Particles Add(Entity root, string name, Vector3 place)
    {
        var entity = Entity.New(name, root);
        entity.LocalPosition = place;
        return entity.Add<Particles>(it =>
        {
            // Silent at first; `OnLateFrame` alone decides when they play.
            it.PlaysAtStart = false;
            it.Loops = true;
        });
    }

    protected override void OnLateFrame()
    {
        if (Fighter == null || !Head.IsAlive())
            return;
        // Both emitters hang on one parent, so moving the first one's parent carries both. Only
        // the position is taken, so a nodding head does not tilt them.
        Clouds[0].Entity.Parent!.Position = Head.Position;
        // With a maximum of 50 the border is .4 * 50 = 20: at 19 he puffs, at 20 he stops. A dead
        // fighter, or one not yet initialized, never counts as short.
        bool isShort =
            Fighter is { IsInitialized: true, IsDead: false }
            && Fighter.CurrentStamina < Enough * Fighter.MaxStamina;
        foreach (var cloud in Clouds)
            if (isShort != cloud.IsPlaying)
                if (isShort)
                    cloud.Play();
                else
                    cloud.Stop();
    }
}

namespace Ashbrand.Content.Sword;

/// <summary>What flies off a weapon.</summary>
static class SwordEffects
{
    public const int HitCount = 3;

    /// <summary>From the foot of most things to where the blade meets them, on the player's side.</summary>
    static readonly Vector3 hitPlace = new(0, 1.1f, -.7f);

    const string LevelUpPath = "Effects/SwordLevelUp";

    public static Particles LevelUp => Catalog.Load<Entity>(LevelUpPath)!.Get<Particles>()!;

    public static void Register() => Catalog.Template(LevelUpPath, BuildLevelUp);

    /// <summary>
    /// Needles and drops of hot metal from the place of a hit, and a star that is there for a moment.
    /// </summary>
    public static Particles AddHit(Entity under)
    {
        var foot = Entity.New("Hit", under).Add<Particles>(it => it.PlaysAtStart = false);
        var needles = Entity.New("Needles", foot.Entity);
        needles.LocalPosition = hitPlace;
        needles.Add<Particles>(it =>
        {
            it.PlaysAtStart = false;
            it.Seconds = .1f;
            it.Bursts = [new(0, 12)];
            it.Speed = new(3, 8);
            it.Life = new(.15f, .35f);
            it.Size = new(.05f, .11f);
            it.Stretch = .05f;
            it.Gravity = 9;
            it.Palette = [Colour.Of(0xFFF6C8), Colour.Of(0xFFC23D), Colour.Of(0xFF8A2E)];
            it.Light = .6f;
        });
        Entity
            .New("Star", needles)
            .Add<Particles>(it =>
            {
                it.PlaysAtStart = false;
                it.Seconds = .1f;
                it.Bursts = [new(0, 1)];
                it.Speed = 0;
                it.Life = .14f;
                it.Size = .8f;
                it.Sprite = Sprite.Star;
                it.StartColour = Colour.Of(0xFFF3B8);
                it.Light = .7f;
            });
        return foot;
    }

    /// <summary>Light that rises around a weapon that got better.</summary>
    static Entity BuildLevelUp()
    {
        var root = Entity.New("SwordLevelUp");
        root.Add<Particles>(it =>
        {
            it.RemoveWhenDone = true;
            it.Seconds = .2f;
            it.Bursts = [new(0, 26)];
            it.Shape = BirthShape.Ball;
            it.Extent = new Vector3(.9f);
            it.Speed = new(.6f, 2.4f);
            it.Outwards = 1;
            it.Push = new Vector3(0, 1.2f, 0);
            it.Life = new(.35f, .8f);
            it.Size = new(.08f, .24f);
            it.Sprite = Sprite.Star;
            it.Palette = [Colour.Of(0xFFF6C8), Colour.Of(0xFFD23D), Colour.Of(0x9CF4FF)];
            it.Light = .7f;
        });
        return root;
    }
}

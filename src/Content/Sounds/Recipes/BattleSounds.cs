namespace Ashbrand.Content.Sounds;

/// <summary>Two fighters, their armour and their league. Steel is toy steel here: it clinks, it never screams.</summary>
public static class BattleSounds
{
    /// <summary>Blade against blade: two clinks a fifth apart.</summary>
    public static Clip Clash(Chance chance)
    {
        var clip = new Clip(.5f);
        clip.Add(Layers.Knock(chance, 2600, .02f), volume: .8f);
        clip.Add(Layers.Thump(Note.D3, .12f), volume: .5f);
        clip.Add(Bodies.Blade.Strike(Note.D6, chance.Near(.4f, .08f), 2200), volume: .6f);
        clip.Add(Bodies.Blade.Strike(Note.A5, .45f, 2200), at: .012f, volume: .6f);
        return clip.InRoom(.08f);
    }

    /// <summary>A quick stroke: the hiss of every cut, a breath of air and a light note.</summary>
    public static Clip LightSlash(Chance chance)
    {
        var clip = new Clip(.2f);
        clip.Add(Layers.Slice(chance, chance.Near(.65f, .2f)), volume: .7f);
        clip.Add(Layers.Whoosh(chance, .15f, chance.Near(1300, .2f)), volume: .5f);
        clip.Add(
            Bodies.Marimba.Strike(Note.E4, chance.Near(.5f, .15f), 2500),
            at: .008f,
            volume: .6f
        );
        return clip;
    }

    /// <summary>The blow that hurts: weight first, then armour that answers.</summary>
    public static Clip HardBlow(Chance chance)
    {
        var clip = new Clip(.5f);
        clip.Add(Layers.Slice(chance, .8f), volume: .4f);
        clip.Add(Layers.Knock(chance, 1500, .07f), volume: 1.3f);
        clip.Add(Layers.Thump(Note.D3, .28f), volume: 1);
        clip.Add(
            Bodies.Plate.Strike(Note.D4, chance.Near(.5f, .08f), 2200),
            at: .01f,
            volume: .45f
        );
        clip.Add(Bodies.HollowWood.Strike(Note.A3, .8f, 1800), at: .01f, volume: .4f);
        return clip;
    }

    /// <summary>A piece of armour drops and bounces, each time sooner and quieter.</summary>
    public static Clip ArmourFall(Chance chance)
    {
        (float Note, float At, float Volume)[] bounces =
        [
            (Note.A4, 0, .8f),
            (Note.D5, .17f, .5f),
            (Note.A4, .28f, .32f),
            (Note.D5, .345f, .2f),
        ];
        var clip = new Clip(.75f);
        foreach ((float note, float at, float volume) in bounces)
        {
            clip.Add(Bodies.Plate.Strike(note, chance.Near(.6f, .08f), 2500), at, volume);
            clip.Add(Layers.Knock(chance, 1800, .025f), at, volume);
        }

        clip.Add(Layers.Thump(Note.D3, .12f), volume: .5f);
        return clip.InRoom(.08f);
    }

    /// <summary>No strength left: two puffs like a tired bellows.</summary>
    public static Clip Breathless(Chance chance)
    {
        var clip = new Clip(.65f);
        clip.Add(Puff(chance, .26f, 1300), volume: 1);
        clip.Add(Puff(chance, .32f, 1000), at: .29f, volume: .8f);
        return clip;
    }

    /// <summary>A fighter is beaten: he sinks down four notes and the shield rolls out.</summary>
    public static Clip Death(Chance chance)
    {
        float[] notes = [Note.A4, Note.FSharp4, Note.E4, Note.D4];
        var clip = new Clip(1.1f);
        clip.Add(Layers.Knock(chance, 1500, .06f), volume: .9f);
        clip.Add(Layers.Thump(Note.A2, .22f), volume: .7f);
        for (int index = 0; index < notes.Length; index++)
            clip.Add(Bodies.Marimba.Strike(notes[index], 1.2f, 2500), .02f + index * .12f, .7f);

        clip.Add(Layers.Thump(Note.D3, .25f), at: .5f, volume: .8f);
        clip.Add(Layers.Knock(chance, 1000, .08f), at: .5f, volume: .8f);
        return clip.InRoom(.12f);
    }

    /// <summary>Back on the feet: the way up again, in octaves and fifths, with light around it.</summary>
    public static Clip Revive(Chance chance)
    {
        float[] notes = [Note.D4, Note.A4, Note.D5, Note.A5, Note.D6];
        var clip = new Clip(1.1f);
        clip.Add(Layers.Whoosh(chance, .5f, 1500), volume: .3f);
        for (int index = 0; index < notes.Length; index++)
            clip.Add(Bodies.Bell.Strike(notes[index], .9f, 3000), index * .075f, .5f);

        clip.Add(Layers.Glitter(chance, .4f, 12), at: .3f, volume: .16f);
        return clip.InRoom(.15f);
    }

    /// <summary>One picture of the reel passes: it must bear fifteen a second.</summary>
    public static Clip ReelTick(Chance chance)
    {
        var clip = new Clip(.05f);
        clip.Add(Layers.Knock(chance, 3000, .01f), volume: .5f);
        clip.Add(Bodies.Wood.Strike(Note.D5, .28f, 2500), volume: .8f);
        return clip;
    }

    /// <summary>The reel locks in: a clack and a bell.</summary>
    public static Clip ReelStop(Chance chance)
    {
        var clip = new Clip(.5f);
        clip.Add(Layers.Knock(chance, 2200, .03f), volume: .9f);
        clip.Add(Layers.Thump(Note.D4, .1f), volume: .5f);
        clip.Add(Bodies.Wood.Strike(Note.D4, 1, 2500), volume: .6f);
        clip.Add(Bodies.Bell.Strike(Note.A5, chance.Near(.6f, .06f), 3000), at: .03f, volume: .5f);
        return clip;
    }

    /// <summary>One place up in the league. The game plays it a note higher each time.</summary>
    public static Clip LeagueTick(Chance chance)
    {
        var clip = new Clip(.2f);
        clip.Add(Layers.Knock(chance, 2500, .012f), volume: .4f);
        clip.Add(Bodies.Marimba.Strike(Note.D5, chance.Near(.55f, .06f), 5000), volume: .7f);
        clip.Add(Bodies.Bell.Strike(Note.D5, .24f, 4500), at: .012f, volume: .5f);
        return clip;
    }

    /// <summary>A diamond for the sword: it is set down, then it sparkles for a long time.</summary>
    public static Clip Diamond(Chance chance)
    {
        var clip = new Clip(1.3f);
        clip.Add(Layers.Knock(chance, 2500, .02f), volume: .4f);
        clip.Add(Bodies.Glass.Strike(Note.A5, .8f, 3500), volume: .6f);
        clip.Add(Bodies.Bell.Strike(Note.D5, 1.2f, 3500), at: .09f, volume: .6f);
        clip.Add(Bodies.Bell.Strike(Note.A5, 1.1f, 3500), at: .18f, volume: .5f);
        clip.Add(Bodies.Bell.Strike(Note.FSharp5, 1.2f, 3500), at: .27f, volume: .45f);
        clip.Add(Bodies.Bell.Strike(Note.D6, 1.3f, 3500), at: .36f, volume: .5f);
        clip.Add(Layers.Glitter(chance, .8f, 22), at: .2f, volume: .14f);
        return clip.InRoom(.16f);
    }

    static Clip Puff(Chance chance, float seconds, float frequency) =>
        Tone.Noise(seconds, chance)
            .BandPass(new Glide(frequency, frequency * .45f, seconds * .8f), 1.8f)
            .LowPass(2500)
            .Swell(.025f);
}

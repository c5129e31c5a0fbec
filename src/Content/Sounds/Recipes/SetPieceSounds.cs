namespace Ashbrand.Content.Sounds;

/// <summary>The big toys by the road: golf, bowling, siege machines, charges, ramps, wool and sweets.</summary>
public static class SetPieceSounds
{
    /// <summary>Club on ball: one dry tock, then the ball is in the air.</summary>
    public static Clip GolfStroke(Chance chance)
    {
        var clip = new Clip(.4f);
        clip.Add(Layers.Knock(chance, 3000, .015f), volume: .8f);
        clip.Add(Bodies.Wood.Strike(Note.D5, chance.Near(.8f, .08f), 3000), volume: .8f);
        clip.Add(Layers.Thump(Note.D4, .08f), volume: .5f);
        clip.Add(Layers.Whoosh(chance, .32f, 1500), at: .02f, volume: .3f);
        return clip;
    }

    /// <summary>The ball rattles into the cup, and a bell is glad about it.</summary>
    public static Clip GolfHole(Chance chance)
    {
        float[] rattles = [0, .1f, .17f, .215f, .245f];
        var clip = new Clip(.95f);
        for (int index = 0; index < rattles.Length; index++)
        {
            float volume = .8f - .13f * index;
            clip.Add(
                Bodies.HollowWood.Strike(index % 2 == 0 ? Note.A4 : Note.D5, .4f, 2500),
                rattles[index],
                volume
            );
            clip.Add(Layers.Knock(chance, 2000, .015f), rattles[index], volume * .6f);
        }

        clip.Add(Bodies.Bell.Strike(Note.D5, .8f, 3000), at: .3f, volume: .5f);
        clip.Add(Bodies.Bell.Strike(Note.A5, .8f, 3000), at: .36f, volume: .5f);
        return clip.InRoom(.1f);
    }

    /// <summary>The bowling ball swells by one size. The game plays it higher or lower with the size.</summary>
    public static Clip BowlingGrow(Chance chance)
    {
        var clip = new Clip(.35f);
        clip.Add(Layers.Knock(chance, 1800, .025f), volume: .7f);
        var swell = new Glide(Note.D4, Note.A4, .1f);
        Clip rubber = Tone.Modulated(.32f, swell, 1, .9f)
            .Add(Tone.Sine(.32f, swell), volume: .5f)
            .LowPass(2200);
        clip.Add(rubber.FadeIn(.006f).Ring(.9f).FadeOut(.16f), volume: .6f);
        clip.Add(Layers.Thump(Note.D3, .12f), volume: .5f);
        return clip;
    }

    /// <summary>A heavy ball on boards, as a loop: it turns six times, and each turn rumbles once.</summary>
    public static Clip BowlingRoll(Chance chance)
    {
        const float seconds = 1.5f;
        const int turns = 6;
        var clip = new Clip(seconds);
        clip.Add(Tone.Noise(seconds, chance).LowPass(320).LowPass(600).HighPass(100), volume: 1.5f);
        clip.Add(Tone.Noise(seconds, chance).BandPass(900, 1.2f).LowPass(1800), volume: .5f);
        clip.Shape(time => .65f - .35f * MathF.Cos(MathF.Tau * turns * time / seconds));
        for (int turn = 0; turn < turns; turn++)
        {
            float board = chance.Pick([Note.D3, Note.A3]);
            clip.Add(
                Bodies.Wood.Strike(board, .6f, 900),
                turn * seconds / turns,
                chance.Between(.2f, .4f)
            );
        }

        return clip;
    }

    /// <summary>All pins at once, then the late ones.</summary>
    public static Clip BowlingStrike(Chance chance)
    {
        var clip = new Clip(1);
        clip.Add(Layers.Knock(chance, 2400, .04f), volume: 1);
        clip.Add(Layers.Thump(Note.D3, .2f), volume: .7f);
        clip.Add(Pin(chance), volume: .6f);
        clip.Add(Layers.Scatter(chance, .2f, 14, () => Pin(chance)), volume: 1.3f);
        clip.Add(Layers.Scatter(chance, .5f, 14, () => Pin(chance)), at: .12f, volume: 1);
        return clip.InRoom(.14f);
    }

    /// <summary>A pin is hit from the side and sails away.</summary>
    public static Clip BowlingFling(Chance chance)
    {
        var clip = new Clip(.6f);
        clip.Add(Layers.Knock(chance, 2600, .03f), volume: .8f);
        clip.Add(Pin(chance), volume: .8f);
        clip.Add(Layers.Whoosh(chance, .5f, 1600), at: .03f, volume: .7f);
        return clip;
    }

    /// <summary>A soft thing gives way under a heavy ball.</summary>
    public static Clip BowlingSquash(Chance chance)
    {
        var clip = new Clip(.4f);
        clip.Add(Layers.Thump(Note.D3, .18f), volume: .9f);
        Clip air = Tone.Noise(.25f, chance).BandPass(700, 1.4f).LowPass(1600);
        clip.Add(air.FadeIn(.01f).FadeOut(.2f), volume: .7f);
        return clip;
    }

    /// <summary>The latch opens, the arm swings up and beats against its bar.</summary>
    public static Clip Catapult(Chance chance)
    {
        const float stop = .17f;
        var clip = new Clip(.65f);
        clip.Add(Layers.Knock(chance, 2400, .02f), volume: .7f);
        clip.Add(Bodies.Wood.Strike(Note.A4, .6f, 2600), volume: .6f);
        clip.Add(Layers.Whoosh(chance, .36f, 1200), volume: .6f);
        clip.Add(Bodies.HollowWood.Strike(Note.D4, 1, 2000), stop, .8f);
        clip.Add(Layers.Thump(Note.D3, .18f), stop, .7f);
        clip.Add(Twang(Note.A3, .35f), stop, .3f);
        return clip;
    }

    /// <summary>The string snaps forward and hums.</summary>
    public static Clip Crossbow(Chance chance)
    {
        var clip = new Clip(.45f);
        clip.Add(Layers.Knock(chance, 2600, .02f), volume: .8f);
        clip.Add(Bodies.Wood.Strike(Note.D4, .8f, 2500), volume: .5f);
        clip.Add(Twang(chance.Near(Note.D4, .002f), .38f), volume: .6f);
        clip.Add(Layers.Whoosh(chance, .22f, 1800), at: .01f, volume: .35f);
        return clip;
    }

    /// <summary>A burning fuse, as a loop: a low hiss that sputters, and a spark over the joint.</summary>
    public static Clip Fuse(Chance chance)
    {
        const float seconds = 1.6f;
        const int sparks = 40;
        var clip = new Clip(seconds);
        clip.Add(Tone.Noise(seconds, chance).BandPass(1200, .9f).LowPass(2000), volume: .6f);
        clip.Shape(time => .7f - .3f * MathF.Cos(MathF.Tau * 12 * time / seconds));
        for (int spark = 0; spark < sparks; spark++)
        {
            float at = (spark + chance.Between(0, .4f)) * seconds / sparks;
            clip.Add(Spark(chance), at, chance.Between(.2f, .9f));
        }

        return clip.Add(Layers.Knock(chance, 1600, .06f), volume: .8f);
    }

    /// <summary>A charge goes off: a blow in the chest, fire that rolls away, and what falls down again.</summary>
    public static Clip Explosion(Chance chance)
    {
        var clip = new Clip(1.3f);
        clip.Add(Layers.Knock(chance, 1800, .12f), volume: 1.4f);
        clip.Add(Layers.Thump(Note.D3, .45f), volume: 1.2f);
        Clip fire = Tone.Noise(1.1f, chance).BandPass(new Glide(1100, 240, .7f), .7f).Swell(.01f);
        clip.Add(fire.FadeOut(.6f), volume: 1.1f);
        clip.Add(Layers.Scatter(chance, .7f, 12, () => Spark(chance)), at: .2f, volume: .5f);
        return clip.InRoom(.16f);
    }

    /// <summary>The handle of a charge is pushed down: three teeth, then the bottom of the box.</summary>
    public static Clip Plunger(Chance chance)
    {
        var clip = new Clip(.5f);
        for (int tooth = 0; tooth < 3; tooth++)
        {
            clip.Add(Bodies.Wood.Strike(Note.A4, .4f, 2400), tooth * .045f, .5f);
            clip.Add(Layers.Knock(chance, 2400, .012f), tooth * .045f, .4f);
        }

        const float bottom = .14f;
        clip.Add(Layers.Knock(chance, 1600, .05f), bottom, 1);
        clip.Add(Layers.Thump(Note.D3, .16f), bottom, .7f);
        clip.Add(Bodies.HollowWood.Strike(Note.D4, .7f, 2000), bottom, .7f);
        clip.Add(Bodies.Plate.Strike(Note.D5, .35f, 2200), bottom + .02f, .15f);
        return clip;
    }

    /// <summary>Up a ramp of sheet metal: two clanks, front and back.</summary>
    public static Clip RampClank(Chance chance)
    {
        var clip = new Clip(.45f);
        clip.Add(Layers.Knock(chance, 2000, .03f), volume: .8f);
        clip.Add(Layers.Thump(Note.D3, .1f), volume: .5f);
        clip.Add(Bodies.Plate.Strike(Note.D4, chance.Near(.5f, .08f), 2200), volume: .7f);
        clip.Add(Layers.Knock(chance, 1800, .025f), at: .09f, volume: .5f);
        clip.Add(Bodies.Plate.Strike(Note.A4, .45f, 2200), at: .09f, volume: .5f);
        return clip;
    }

    /// <summary>The clock of a machine that has just been struck: tick, tock, each a little sooner.</summary>
    public static Clip RampClock(Chance chance)
    {
        float[] ticks = [.08f, .36f, .61f, .83f, 1.02f, 1.18f];
        var clip = new Clip(1.35f);
        for (int index = 0; index < ticks.Length; index++)
        {
            float wood = index % 2 == 0 ? Note.A5 : Note.D5;
            clip.Add(Bodies.Wood.Strike(wood, .3f, 2800), ticks[index], .6f);
            clip.Add(Layers.Knock(chance, 2600, .01f), ticks[index], .4f);
        }

        return clip;
    }

    /// <summary>Its time is over: a small bell, beaten fast, and the springs let go.</summary>
    public static Clip RampBell(Chance chance)
    {
        const int beats = 7;
        var clip = new Clip(.9f);
        for (int beat = 0; beat < beats; beat++)
            clip.Add(Bodies.Bell.Strike(Note.A5, .4f, 3000), beat * .06f, .5f);
        clip.Add(Layers.Thump(Note.D3, .2f), at: .45f, volume: .7f);
        clip.Add(Layers.Knock(chance, 1400, .05f), at: .45f, volume: .6f);
        return clip.InRoom(.1f);
    }

    /// <summary>The whole ramp stands: it locks, and three bells climb with it.</summary>
    public static Clip RampWhole(Chance chance)
    {
        float[] notes = [Note.D5, Note.A5, Note.D6];
        var clip = new Clip(1);
        clip.Add(Layers.Knock(chance, 1800, .04f), volume: .9f);
        clip.Add(Layers.Thump(Note.D3, .2f), volume: .7f);
        for (int index = 0; index < notes.Length; index++)
            clip.Add(Bodies.Bell.Strike(notes[index], .7f, 3200), .08f + index * .09f, .5f);
        return clip.InRoom(.12f);
    }

    /// <summary>Back on the road: weight, dust and a rattle.</summary>
    public static Clip RampLanding(Chance chance)
    {
        var clip = new Clip(.5f);
        clip.Add(Layers.Knock(chance, 1300, .09f), volume: 1.5f);
        clip.Add(Layers.Thump(Note.D3, .25f), volume: .9f);
        clip.Add(Bodies.Plate.Strike(Note.A4, .3f, 2000), at: .05f, volume: .25f);
        Clip dust = Tone.Noise(.3f, chance).BandPass(new Glide(1300, 600, .25f), .8f).Swell(.04f);
        clip.Add(dust, at: .03f, volume: .3f);
        return clip;
    }

    /// <summary>A ball of wool: it has no highs at all, only a soft spring.</summary>
    public static Clip YarnBounce(Chance chance)
    {
        var clip = new Clip(.28f);
        clip.Add(Layers.Knock(chance, 700, .06f), volume: 1.2f);
        clip.Add(Layers.Thump(Note.D3, .1f), volume: .5f);
        clip.Add(Layers.Bubble(Note.D4, .2f, chance.Near(1.5f, .04f)), volume: .6f);
        return clip;
    }

    /// <summary>A heavy arm swings over the head and lets a ball of wool go.</summary>
    public static Clip YarnThrow(Chance chance)
    {
        var clip = new Clip(.45f);
        clip.Add(Layers.Whoosh(chance, .3f, 1000), volume: 1);
        clip.Add(Layers.Knock(chance, 800, .06f), at: .1f, volume: .8f);
        clip.Add(Layers.Bubble(Note.A3, .18f, chance.Near(1.5f, .04f)), at: .1f, volume: .4f);
        return clip;
    }

    /// <summary>Hard sugar balls hop over the boards, all at once and then one by one.</summary>
    public static Clip Gumballs(Chance chance)
    {
        var clip = new Clip(.9f);
        clip.Add(Layers.Knock(chance, 1800, .05f), volume: .8f);
        clip.Add(Layers.Scatter(chance, .55f, 22, () => Pin(chance)), at: .04f, volume: 1);
        return clip.FadeOut(.1f).InRoom(.1f);
    }

    /// <summary>A ram's voice: an open vowel that shakes, and sinks in the end.</summary>
    public static Clip Bleat(Chance chance)
    {
        const float Seconds = .75f;
        const float Shakes = 9;
        var pitch = new Glide(chance.Near(Note.D4, .04f), Note.A3, Seconds * 1.4f);
        var throat = Tone.Modulated(Seconds, pitch, 1, 2.6f);
        var open = new Clip(Seconds).Add(throat).BandPass(820, 2.5f);
        var nose = new Clip(Seconds).Add(throat).BandPass(1450, 4);
        var clip = new Clip(Seconds).Add(throat.LowPass(700), volume: .5f);
        clip.Add(open, volume: 1).Add(nose, volume: .45f);
        clip.Shape(time => .62f + .38f * MathF.Cos(MathF.Tau * Shakes * time));
        return clip.FadeIn(.03f).FadeOut(.25f).InRoom(.1f);
    }

    /// <summary>Hard sugar: a crisp snap in three, and crumbs that chime.</summary>
    public static Clip LollipopCrack(Chance chance)
    {
        var clip = new Clip(.45f);
        for (int crack = 0; crack < 3; crack++)
        {
            float at = crack * chance.Near(.022f, .2f);
            clip.Add(Layers.Knock(chance, 2800, .014f), at, .9f - .2f * crack);
            clip.Add(
                Bodies.Wood.Strike(crack == 1 ? Note.A5 : Note.D5, .3f, 3000),
                at,
                .6f - .1f * crack
            );
        }

        clip.Add(Bodies.Glass.Strike(Note.D6, .5f, 3000), at: .02f, volume: .35f);
        clip.Add(Layers.Scatter(chance, .18f, 6, () => SugarCrumb(chance)), at: .05f, volume: .25f);
        return clip;
    }

    /// <summary>A thick string that is let go.</summary>
    static Clip Twang(float frequency, float seconds)
    {
        return Tone.Modulated(seconds, new Glide(frequency * 1.06f, frequency, .05f), 1, 1.6f)
            .LowPass(new Glide(2600, 600, seconds * .6f))
            .FadeIn(.002f)
            .Ring(seconds);
    }

    static Clip Pin(Chance chance)
    {
        float frequency = chance.Pick([Note.A4, Note.B4, Note.D5, Note.E5]);
        return Bodies.Bamboo.Strike(frequency, chance.Between(.5f, .9f), 2200);
    }

    static Clip SugarCrumb(Chance chance)
    {
        return Bodies.Glass.Strike(chance.Pick([Note.A5, Note.D6, Note.E6]), .3f, 3000);
    }

    static Clip Spark(Chance chance)
    {
        return Tone.Noise(.012f, chance)
            .BandPass(chance.Between(900, 2000), 2)
            .FadeIn(.001f)
            .Ring(.012f);
    }
}

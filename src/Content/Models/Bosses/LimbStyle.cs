/*
 * Fills the twelve arm and leg joints of a FigureBody from a few widths and paints. AddTo takes
 * lengths from the body's own plan, so the plan must be set before the call. It also overwrites
 * what those joints held, so a boss with a special limb assigns it afterwards.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>Arms and legs in the lengths of a body plan; a boss only chooses widths and surfaces.</summary>
public sealed record LimbStyle
{
    public required Paint UpperArm { get; init; }
    public required Paint LowerArm { get; init; }
    public required Paint Hand { get; init; }
    public required Paint Thigh { get; init; }
    public required Paint Shin { get; init; }
    public required Paint Foot { get; init; }
    public Paint? Cuff { get; init; }
    public float ArmWidth { get; init; } = .1f;
    public float LegWidth { get; init; } = .11f;
    public float FootSize { get; init; } = 1;

    public void AddTo(FigureBody body)
    {
        // One cast result serves both sides, so these shapes must look right on left and right
        // alike. Only the fists are made per side.
        body[Joint.LeftUpperArm] = body[Joint.RightUpperArm] = UpperArmOf(body.Plan).Cast();
        body[Joint.LeftLowerArm] = body[Joint.RightLowerArm] = LowerArmOf(body.Plan).Cast();
        body[Joint.LeftHand] = HeroBody.Fist(1, Hand, body.Plan.HandSize).Cast();
        body[Joint.RightHand] = HeroBody.Fist(-1, Hand, body.Plan.HandSize).Cast();
        body[Joint.LeftThigh] = body[Joint.RightThigh] = ThighOf(body.Plan).Cast();
        body[Joint.LeftShin] = body[Joint.RightShin] = ShinOf(body.Plan).Cast();
        body[Joint.LeftFoot] = body[Joint.RightFoot] = FootOf().Cast();
    }

    Sculptor UpperArmOf(BodyPlan plan)
    {
        var arm = new Sculptor().Use(UpperArm);
        arm.Limb(default, new(0, -plan.UpperArmLength, 0), ArmWidth * 1.15f, ArmWidth);
        return arm;
    }

    Sculptor LowerArmOf(BodyPlan plan)
    {
        var arm = new Sculptor().Use(LowerArm);
        arm.Limb(default, new(0, -plan.LowerArmLength, 0), ArmWidth, ArmWidth * 1.05f);
        // Without a cuff the arm stays plain.
        if (Cuff is not { } cuff)
            return arm;
        arm.Use(cuff);
        float height = -plan.LowerArmLength * .82f;
        arm.Hoop(new(0, height, 0), ArmWidth * 1.12f, ArmWidth * .26f);
        return arm;
    }

    Sculptor ThighOf(BodyPlan plan)
    {
        var thigh = new Sculptor().Use(Thigh);
        thigh.Limb(default, new(0, -plan.ThighLength, 0), LegWidth * 1.1f, LegWidth);
        return thigh;
    }

    Sculptor ShinOf(BodyPlan plan)
    {
        var shin = new Sculptor().Use(Shin);
        // Stops LegWidth * .9 short of the full shin: width .08 and length .2 end at -.128. The
        // length must exceed that allowance, or the limb would point upwards.
        shin.Limb(default, new(0, LegWidth * .9f - plan.ShinLength, 0), LegWidth, LegWidth);
        if (Cuff is not { } cuff)
            return shin;
        shin.Use(cuff);
        shin.Hoop(new(0, -.03f, 0), LegWidth * 1.06f, LegWidth * .24f);
        return shin;
    }

    Sculptor FootOf()
    {
        var foot = HeroBody.FootIn(Foot);
        // Scaling about the joint would move the sole, so the offset cancels it at .1 below the
        // joint: size 1.1 takes -.1 to -.11, and +.01 brings it back.
        return new Sculptor().Add(foot, new(0, .1f * (FootSize - 1), 0), scale: FootSize);
    }
}

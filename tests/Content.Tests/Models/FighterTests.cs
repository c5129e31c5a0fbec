using Ashbrand.Content.Models;

namespace Ashbrand.Content.Tests.Models;

public class FighterTests
{
    /// <summary>The parts hang on each other by the joints' places and turns, as entities do.</summary>
    [Fact]
    public void EveryFighterStandsOnHisFeetWithSoundSkin()
    {
        var fighters = Bosses.All().Select(boss => (boss.Body, boss.Stance)).ToList();
        fighters.Add((HeroBody.Build(), Poses.Idle));

        Parallel.ForEach(
            fighters,
            fighter =>
            {
                float lowest = LowestPoint(fighter.Body, fighter.Stance);
                Assert.InRange(lowest, -.09f, .05f);
            }
        );
    }

    static float LowestPoint(FigureBody body, Pose pose)
    {
        var places = new Matrix4x4[Skeleton.JointCount];
        float lowest = float.MaxValue;
        for (int index = 0; index < places.Length; index++)
        {
            var joint = (Joint)index;
            var offset =
                index == 0
                    ? Skeleton.HipsPlace(body.Plan, pose)
                    : Skeleton.Offset(body.Plan, joint);
            places[index] =
                Matrix4x4.CreateFromQuaternion(pose.RotationOf(joint))
                * Matrix4x4.CreateTranslation(offset with { Z = -offset.Z });
            if (index > 0)
                places[index] *= places[(int)Skeleton.Parent(joint)];
            if (body[joint] is not { } part)
                continue;
            var mesh = part.Build();
            Skin.AssertSound(mesh);
            foreach (var vertex in mesh.Vertices)
                lowest = MathF.Min(lowest, Vector3.Transform(vertex.Position, places[index]).Y);
        }
        return lowest;
    }
}

/*
 * Checks the bodies of the hero and the bosses without running the game. LowestPoint places the
 * joints of a body in its stance, builds the mesh of each part and finds the lowest vertex, which
 * must lie near the ground. The other test uses reflection to compare the bodies that exist with
 * those in the line-up.
 */
using System.Reflection;
using Ashbrand.Content.Battle;
using Ashbrand.Content.Models;

namespace Ashbrand.Content.Tests.Models;

public class FighterTests
{
    /// <summary>The parts hang on each other by the joints' places and turns, as entities do.</summary>
    [Fact]
    public void EveryFighterStandsOnHisFeetWithSoundSkin()
    {
        // The bodies are built on several threads at once, so Build must not change shared state.
        Parallel.ForEach(
            FighterBody.Bosses.Append(FighterBody.Hero),
            fighter =>
            {
                float lowest = LowestPoint(fighter.Build(), fighter.Stance);
                Assert.InRange(lowest, -.09f, .05f);
            }
        );
    }

    /// <summary>A body that stands in no line is a boss whom nobody meets.</summary>
    [Fact]
    public void EveryBodyOfABossIsMet()
    {
        var bodies = typeof(FighterBody)
            .Assembly.GetTypes()
            .Where(type => Array.Exists(type.GetMethods(), IsBody));
        var met = FighterBody.Bosses.Append(FighterBody.Hero).Select(it => it.Build.Method);
        // Both lists are sorted by type name. A body missing from the line-up fails, and so does
        // one listed twice. Build must refer to the body's own method, as a lambda would have
        // another declaring type.
        Assert.Equal(
            bodies.Select(type => type.Name).Order(),
            met.Select(method => method.DeclaringType!.Name).Order()
        );

        static bool IsBody(MethodInfo method) =>
            method.IsStatic && method.ReturnType == typeof(FigureBody) && method.Name == "Build";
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
            // Turn first, then move, as vectors are rows here. Z changes its sign in the offset
            // only.
            places[index] =
                Matrix4x4.CreateFromQuaternion(pose.RotationOf(joint))
                * Matrix4x4.CreateTranslation(offset with { Z = -offset.Z });
            // The parent's place must be known already, so in the Joint enum each parent has to
            // come before its children. Index 0, the hips, has none.
            if (index > 0)
                places[index] *= places[(int)Skeleton.Parent(joint)];
            // A joint without a part is skipped only after its place is set, since its children
            // build on it.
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

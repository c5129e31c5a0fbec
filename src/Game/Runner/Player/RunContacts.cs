using System.Diagnostics.CodeAnalysis;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Runner;

/// <summary>Who touches a thing of the road. The registry knows; nobody searches.</summary>
public static class RunContacts
{
    public static bool IsPlayer(this in Contact contact) =>
        VelmorObjectHelper.TryToGetObj<Player>(contact.Entity.Id, out _);

    public static bool IsCutter(this in Contact contact, [NotNullWhen(true)] out Slicer? cutter) =>
        VelmorObjectHelper.TryToGetObj(contact.Entity.Id, out cutter);
}

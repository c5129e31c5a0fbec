/*
 * Lets other classes read the container held in managerContainer.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game;

public sealed partial class ManagerConstructor
{
    public ManagerContainer? ManagerContainer => managerContainer;
}

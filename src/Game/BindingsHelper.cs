/*
 * Returns whatever `Records.Core` holds at the moment of the call.
 */
using Ashbrand.Game.Flow;

namespace Ashbrand.Game;

public static class BindingsHelper
{
    public static CoreSaveData GetCoreSaveData() => Records.Core;
}

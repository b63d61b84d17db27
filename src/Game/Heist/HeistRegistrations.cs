/*
 * Registers three heist services with the container, so that they can be injected within that
 * scope.
 */
using Engine.Injection;

namespace RadazUvodarIderezi.Scripts.Heist;

public static class HeistRegistrations
{
    public static void RegisterHeist(this ScopeBuilder builder)
    {
        builder.Register<LevelSetPieceSpawner>();
        builder.Register<InterstitialQueue>();
        builder.Register<SuspiciousItemsManager>();
    }
}

using Engine;
using Engine.Navigation;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>A path that goes round enemies instead of past them. Where they are counts from when it is asked for.</summary>
public sealed class SwatABPath : NavigationPath
{
    private readonly SwatTraversalProvider _provider = new();

    /// <summary>Ready for a seeker, or for the queue.</summary>
    /// <param name="enemyIdealDistance">Metres within which nobody crosses an enemy's view if he can help it.</param>
    /// <param name="computeDistanceCost">Whether to keep away from the enemies themselves, to half that distance.</param>
    public static SwatABPath Construct(
        Vector3 start,
        Vector3 target,
        IReadOnlyList<AiAgent> enemies,
        float enemyIdealDistance,
        bool computeDistanceCost,
        Action<NavigationPath>? callback = null
    )
    {
        var path = Application.Current.Navigation.Rent<SwatABPath>();
        path.Setup(start, target, callback);
        path._provider.Setup(start, target, enemies, enemyIdealDistance, computeDistanceCost);
        path.TraversalProvider = path._provider;
        return path;
    }
}

using Engine.Navigation;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>A path that goes round enemies instead of past them. Where they are counts from when it is asked for.</summary>
public sealed class SwatABPath : NavigationPath
{
    private SwatABPath(Vector3 start, Vector3 target, Action<NavigationPath>? callback)
        : base(start, target, callback) { }

    /// <param name="enemyIdealDistance">Metres within which nobody crosses an enemy's view if he can help it.</param>
    /// <param name="computeDistanceCost">Whether to keep away from the enemies themselves, to half that distance.</param>
    public static SwatABPath Construct(
        Vector3 start,
        Vector3 target,
        IReadOnlyList<AiAgent> enemies,
        float enemyIdealDistance,
        bool computeDistanceCost,
        Action<NavigationPath>? callback = null
    ) =>
        new(start, target, callback)
        {
            TraversalProvider = new SwatTraversalProvider(
                start,
                target,
                enemies,
                enemyIdealDistance,
                computeDistanceCost
            ),
        };
}

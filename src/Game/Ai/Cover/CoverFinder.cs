using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Finds covers for the agent on its object.</summary>
public sealed class CoverFinder : Component
{
    [Serialized]
    internal CoverSearch.FilterSettings _filterSettings = new();

    [Serialized]
    internal CoverSearch.ScoreSettings _scoreSettings = new();

    [Serialized]
    internal CoverManager? _coverManager;

    private CoverSearch? _coverSearch;

    /// <summary>Best first; none where the level has no covers. Enemies that are too far away to matter are taken out of their list.</summary>
    public IReadOnlyList<CoverSearch.CoverWithScore> SearchForCover(Vector3 startPosition, List<AiAgent> enemies)
    {
        if (_coverSearch is null)
        {
            return [];
        }

        FilterEnemies(enemies);
        return _coverSearch.Search(startPosition, enemies, _filterSettings, _scoreSettings);
    }

    public void LockCover(Cover cover, AiAgent agent) => cover.Lock(agent);

    public void UnlockCover(Cover cover, AiAgent agent) => cover.Unlock(agent);

    protected override void Awake()
    {
        _coverManager ??= Application.Scenes.FindFirst<CoverManager>();
        _coverSearch = _coverManager is null ? null : new CoverSearch(_coverManager);
    }

    /// <summary>The nearest enemy always stays.</summary>
    private void FilterEnemies(List<AiAgent> enemies)
    {
        var place = Transform.Position;
        for (var index = 1; index < enemies.Count; index++)
        {
            for (var other = index; other > 0 && Distance(other) < Distance(other - 1); other--)
            {
                (enemies[other], enemies[other - 1]) = (enemies[other - 1], enemies[other]);
            }
        }

        var reach = _filterSettings.MaximumDistanceToCover + _scoreSettings.IdealEnemyDistance;
        while (enemies.Count > 1 && Distance(enemies.Count - 1) > reach)
        {
            enemies.RemoveAt(enemies.Count - 1);
        }

        float Distance(int index) => Vector3.Distance(enemies[index].Status!.CurrWorldPosition, place);
    }
}

/*
 * Searches covers for one agent and remembers the cover he has locked, so that it can be released
 * without his help. OnEnable has to find a CoverManager and build the CoverSearch before a search
 * gives anything. A search first sorts and trims the caller's enemy list and then scores covers
 * with the two settings objects. LockCover fills _held, UnlockCover empties it, and both death and
 * disabling end in GiveBack.
 */
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Finds covers for the agent on its object, and gives back what he holds when he falls.</summary>
public sealed class CoverFinder : Component, IDeathCallback
{
    [Serialized]
    internal CoverSearch.FilterSettings _filterSettings = new();

    [Serialized]
    internal CoverSearch.ScoreSettings _scoreSettings = new();

    [Serialized]
    internal CoverManager? _coverManager;

    private CoverSearch? _coverSearch;
    private (Cover Cover, AiAgent Agent)? _held;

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

    /// <summary>
    /// One pair is remembered, so a cover held before has to be unlocked first, or GiveBack no
    /// longer knows of it.
    /// </summary>
    public void LockCover(Cover cover, AiAgent agent)
    {
        cover.Lock(agent);
        _held = (cover, agent);
    }

    public void UnlockCover(Cover cover, AiAgent agent)
    {
        cover.Unlock(agent);
        _held = null;
    }

    public void OnDeath() => GiveBack();

    protected override void OnEnable()
    {
        _coverManager = _coverManager.OrNull() ?? Application.Scenes.FindFirst<CoverManager>();
        _coverSearch = _coverManager is null ? null : new CoverSearch(_coverManager);
    }

    protected override void OnDisable() => GiveBack();

    private void GiveBack()
    {
        // Death and disabling can both lead here; the second time _held is null and nothing
        // happens. The lock is checked too, so that a cover which has passed to somebody else
        // stays his.
        if (_held is var (cover, agent) && cover.IsAlive() && cover.IsLockedBy(agent))
        {
            cover.Unlock(agent);
        }

        _held = null;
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

        // With the defaults this is 25 + 10 = 35 metres. The list is sorted nearest first by now,
        // so cutting from the end is enough.
        var reach = _filterSettings.MaximumDistanceToCover + _scoreSettings.IdealEnemyDistance;
        while (enemies.Count > 1 && Distance(enemies.Count - 1) > reach)
        {
            enemies.RemoveAt(enemies.Count - 1);
        }

        float Distance(int index) => Vector3.Distance(enemies[index].Status!.CurrWorldPosition, place);
    }
}

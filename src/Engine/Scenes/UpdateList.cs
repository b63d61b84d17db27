using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Diagnostics;

namespace Engine.Scenes;

/// <summary>A component's index in the list of updates and in that of late updates.</summary>
[InlineArray(2)]
internal struct UpdateSlots
{
    private int _first;
}

/// <summary>The components that get one of the two callbacks of a frame: by frame order, then as they were enabled.</summary>
internal sealed class UpdateList(bool isLate, EngineLog log)
{
    private readonly int _slot = isLate ? 1 : 0;
    private Rank[] _ranks = [];

    public void Add(Component component)
    {
        var rank = RankOf(component);
        component._updateSlots[_slot] = rank.Members.Count;
        rank.Members.Add(component);
    }

    /// <summary>Leaves a gap, so that a run under way keeps its place.</summary>
    public void Remove(Component component)
    {
        var rank = RankOf(component);
        rank.Members[component._updateSlots[_slot]] = null;
        rank.HasGaps = true;
    }

    public void Run()
    {
        // Whoever joins during the run has its first turn in the next frame, whatever its rank.
        var ranks = _ranks;
        foreach (var rank in ranks)
        {
            CloseGaps(rank);
            rank.DueCount = rank.Members.Count;
        }

        foreach (var rank in ranks)
        {
            var next = 0;
            while (next < rank.DueCount)
            {
                try
                {
                    Run(rank, ref next);
                }
                catch (Exception exception)
                {
                    log.Exception(exception, rank.Members[next++]);
                }
            }
        }
    }

    private void Run(Rank rank, ref int next)
    {
        for (var members = rank.Members; next < rank.DueCount; next++)
        {
            if (isLate)
            {
                members[next]?.RunLateUpdate();
            }
            else
            {
                members[next]?.RunUpdate();
            }
        }
    }

    private void CloseGaps(Rank rank)
    {
        if (!rank.HasGaps)
        {
            return;
        }

        rank.HasGaps = false;
        rank.Members.RemoveAll(static member => member is null);
        var members = CollectionsMarshal.AsSpan(rank.Members);
        for (var i = 0; i < members.Length; i++)
        {
            members[i]!._updateSlots[_slot] = i;
        }
    }

    private Rank RankOf(Component component)
    {
        var order = component.Type.FrameOrder;
        foreach (var rank in _ranks)
        {
            if (rank.Order == order)
            {
                return rank;
            }
        }

        var added = new Rank(order);
        _ranks = [.. _ranks.Append(added).OrderBy(static rank => rank.Order)];
        return added;
    }

    private sealed class Rank(int order)
    {
        public int Order { get; } = order;
        public List<Component?> Members { get; } = [];
        public int DueCount { get; set; }
        public bool HasGaps { get; set; }
    }
}

using System.Runtime.CompilerServices;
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
        var (rank, slot) = (RankOf(component), component._updateSlots[_slot]);
        rank.Members[slot] = null;
        rank.FirstGap = Math.Min(rank.FirstGap, slot);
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
        var members = rank.Members;
        var kept = rank.FirstGap;
        for (var i = kept; i < members.Count; i++)
        {
            if (members[i] is { } member)
            {
                member._updateSlots[_slot] = kept;
                members[kept++] = member;
            }
        }

        if (kept < members.Count)
        {
            members.RemoveRange(kept, members.Count - kept);
        }

        rank.FirstGap = int.MaxValue;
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

        /// <summary>The place of the first who has left; what lies before it needs no moving up.</summary>
        public int FirstGap { get; set; } = int.MaxValue;
    }
}

using System.Collections;
using System.Runtime.InteropServices;
using Step = Engine.Net.SimulationBehaviour.Step;

namespace Engine.Net;

/// <summary>
/// A session's behaviours by type, then by object. Those that leave stop at once; those that come wait for
/// <see cref="Refresh"/>, so that no list changes while it is walked.
/// </summary>
internal sealed class TickSchedule
{
    private readonly TickOrder _order = new();
    private readonly List<Entry> _all = [];
    private readonly List<Entry> _ticking = [];
    private readonly List<PlayerRef> _late = [];
    private readonly List<Entry> _punctual = [];
    private readonly List<Entry> _repeating = [];
    private readonly List<Entry> _publishing = [];
    private readonly List<Entry> _rendering = [];
    private readonly List<(PoseBehaviour Behaviour, int Life)> _poses = [];
    private readonly Dictionary<Type, (int Version, IList Found)> _byType = [];
    private int _version;
    private int _refreshedVersion;
    private bool _isRenderingListed;

    public void Add(SimulationBehaviour behaviour)
    {
        if (behaviour.IsDestroyed)
        {
            return;
        }

        behaviour.IsRenderingPaused = false;
        _all.Add(
            new Entry(
                behaviour,
                _order.KindOf(behaviour.GetType()),
                behaviour.Life,
                behaviour.Object?.Id ?? default,
                ++_version
            )
        );
        if (behaviour is PoseBehaviour pose)
        {
            _poses.Add((pose, pose.Life));
        }
    }

    public void Remove(SimulationBehaviour behaviour)
    {
        behaviour.Life++;
        _version++;
    }

    /// <summary>Has the next rendering list anew who takes part in it.</summary>
    public void NoteRenderingPause() => _isRenderingListed = false;

    public void Refresh()
    {
        if (_refreshedVersion == _version)
        {
            return;
        }

        _refreshedVersion = _version;
        _poses.RemoveAll(static pose => pose.Life != pose.Behaviour.Life);
        _all.RemoveAll(static entry => entry.IsStale);
        _all.Sort(static (a, b) => (a.Kind.Rank, a.Object, a.Arrival).CompareTo((b.Kind.Rank, b.Object, b.Arrival)));
        Select(_all, _ticking, static entry => entry.Kind.Ticks);
        Select(_all, _publishing, static entry => entry.Kind.Publishes);
        _isRenderingListed = false;
    }

    public void Tick()
    {
        if (_late.Count == 0)
        {
            Run(_ticking, Step.Tick);
            return;
        }

        _punctual.Clear();
        foreach (var entry in _ticking)
        {
            if (!_late.Contains(entry.Player))
            {
                _punctual.Add(entry);
            }
        }

        _late.Clear();
        Run(_punctual, Step.Tick);
    }

    /// <summary>Leaves a player's objects out of the next <see cref="Tick"/>.</summary>
    public void HoldBack(PlayerRef player) => _late.Add(player);

    /// <summary>Chooses a player's objects for <see cref="Repeat"/>.</summary>
    public void PrepareRepeats(PlayerRef player)
    {
        _repeating.Clear();
        foreach (var entry in _ticking)
        {
            if (entry.Player == player)
            {
                _repeating.Add(entry);
            }
        }
    }

    public void Repeat() => Run(_repeating, Step.Tick);

    public void Render()
    {
        ForPoses(static pose => pose.Show());
        Run(_publishing, Step.PublishOutputs);
        ListRendering();
        Run(_rendering, Step.Render);
    }

    public void RestorePoses() => ForPoses(static pose => pose.Restore());

    public void StorePoses() => ForPoses(static pose => pose.Store());

    public void Collect<T>(List<T> into)
        where T : class
    {
        ref var cached = ref CollectionsMarshal.GetValueRefOrAddDefault(_byType, typeof(T), out var isKnown);
        var found = (List<T>)(cached.Found ??= new List<T>());
        if (!isKnown || cached.Version != _version)
        {
            cached.Version = _version;
            found.Clear();
            foreach (var entry in _all)
            {
                if (!entry.IsStale && entry.Behaviour is T match)
                {
                    found.Add(match);
                }
            }
        }

        into.AddRange(CollectionsMarshal.AsSpan(found));
    }

    private void ListRendering()
    {
        if (!_isRenderingListed)
        {
            _isRenderingListed = true;
            Select(_all, _rendering, static entry => entry.Kind.Renders && !entry.Behaviour.IsRenderingPaused);
        }
    }

    private static void Select(List<Entry> from, List<Entry> into, Predicate<Entry> isWanted)
    {
        into.Clear();
        foreach (var entry in from)
        {
            if (isWanted(entry))
            {
                into.Add(entry);
            }
        }
    }

    private static void Run(List<Entry> entries, Step step)
    {
        foreach (ref readonly var entry in CollectionsMarshal.AsSpan(entries))
        {
            if (!entry.IsStale && entry.Behaviour.IsActiveAndEnabled)
            {
                entry.Behaviour.Run(step);
            }
        }
    }

    private void ForPoses(Action<PoseBehaviour> work)
    {
        foreach (var (pose, life) in CollectionsMarshal.AsSpan(_poses))
        {
            if (pose.Life == life && pose.IsActiveAndEnabled)
            {
                work(pose);
            }
        }
    }

    private readonly record struct Entry(
        SimulationBehaviour Behaviour,
        BehaviourKind Kind,
        int Life,
        NetworkId Object,
        int Arrival
    )
    {
        public bool IsStale => Behaviour.Life != Life;

        /// <summary>Whose input its object gets.</summary>
        public PlayerRef Player => Behaviour.Object is { } instance ? instance.InputAuthority : PlayerRef.None;
    }
}

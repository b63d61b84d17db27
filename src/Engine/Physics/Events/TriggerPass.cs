namespace Engine.Physics;

/// <summary>
/// Tells triggers what is in them and the other way round, for pairs of which at least one has a body. Only colliders
/// that have changed are looked at; the pairs of the others stay as they are.
/// </summary>
internal sealed class TriggerPass(PhysicsWorld world)
{
    private readonly List<Collider> _changed = [];
    private List<Pair> _before = [];
    private List<Pair> _now = [];

    public void NoteChange(Collider collider)
    {
        if (!collider.AwaitsTriggerPass)
        {
            collider.AwaitsTriggerPass = true;
            _changed.Add(collider);
        }
    }

    public void Run()
    {
        world.TakeOverChanges();
        (_before, _now) = (_now, _before);
        CollectPairs();

        // Both lists are sorted, so one walk tells what has ended, stayed and begun.
        var (old, kept) = (0, 0);
        for (var index = 0; index < _now.Count; index++)
        {
            var pair = _now[index];
            for (; old < _before.Count && _before[old].Key < pair.Key; old++)
            {
                Tell(_before[old], PhysicsEvent.TriggerExit);
            }

            // An earlier callback of this pass may have taken one of them away.
            if (pair.First.IsActiveAndEnabled && pair.Second.IsActiveAndEnabled)
            {
                var stays = old < _before.Count && _before[old].Key == pair.Key;
                old += stays ? 1 : 0;
                _now[kept++] = pair;
                Tell(pair, stays ? PhysicsEvent.TriggerStay : PhysicsEvent.TriggerEnter);
            }
        }

        _now.RemoveRange(kept, _now.Count - kept);
        for (; old < _before.Count; old++)
        {
            Tell(_before[old], PhysicsEvent.TriggerExit);
        }
    }

    private static void Tell(Pair pair, PhysicsEvent happening)
    {
        Listeners.Tell(pair.First, happening, new Collision { Other = pair.Second });
        Listeners.Tell(pair.Second, happening, new Collision { Other = pair.First });
    }

    private static bool IsUnchanged(Collider collider) => collider is { IsPlaced: true, AwaitsTriggerPass: false };

    private void CollectPairs()
    {
        _now.Clear();
        foreach (var pair in _before)
        {
            if (IsUnchanged(pair.First) && IsUnchanged(pair.Second))
            {
                _now.Add(pair);
            }
        }

        var kept = _now.Count;
        foreach (var collider in _changed)
        {
            if (collider.IsPlaced && (collider.IsTrigger || world.TriggerVolumes.HasAny))
            {
                CollectPairsOf(collider);
            }

            collider.AwaitsTriggerPass = false;
        }

        _changed.Clear();
        if (_now.Count > kept)
        {
            _now.Sort();
        }
    }

    private void CollectPairsOf(Collider collider)
    {
        var solids = collider.IsTrigger ? world.Solids : null;
        var probe = new Probe(collider.PlacedBounds, Vector3.One);
        var pieces = new Pieces(world.TriggerVolumes, solids, probe, 0, world.LayersTouching(collider.Layer));
        while (pieces.MoveNext())
        {
            // One that still waits will find this pair itself.
            var other = pieces.Collider;
            if (other.AwaitsTriggerPass || other.Body == collider.Body)
            {
                pieces.SkipCollider();
            }
            else if (collider.PlacedShape.Overlaps(pieces.Shape))
            {
                _now.Add(collider.Id < other.Id ? new Pair(collider, other) : new Pair(other, collider));
                pieces.SkipCollider();
            }
        }
    }

    private readonly record struct Pair(Collider First, Collider Second) : IComparable<Pair>
    {
        public long Key { get; } = (long)First.Id << 32 | (uint)Second.Id;

        public int CompareTo(Pair other) => Key.CompareTo(other.Key);
    }
}

using Engine.Content;

namespace Engine.Net;

/// <summary>Owns the hitboxes of a networked object, 64 at most, and switches them on all peers.</summary>
public sealed partial class HitboxRoot : NetworkBehaviour
{
    private const int MostHitboxes = 64;

    /// <summary>Left empty, it has those below it that no nearer root has.</summary>
    [Serialized]
    internal Hitbox[] _hitboxes = [];

    public ReadOnlySpan<Hitbox> Hitboxes => _hitboxes.Length > 0 ? _hitboxes : _hitboxes = [.. FindHitboxes()];

    /// <summary>While it is not, none of its hitboxes can be hit.</summary>
    public bool IsRootActive
    {
        get => !IsRootOff;
        set => IsRootOff = !value;
    }

    /// <summary>A bit for each hitbox that can be hit, as far as switches go.</summary>
    internal ulong ActiveBits => IsRootOff || !IsActiveAndEnabled ? 0 : ~OffBits;

    internal HitboxTrack? Track { get; private set; }

    [Networked]
    private partial bool IsRootOff { get; set; }

    [Networked]
    private partial ulong OffBits { get; set; }

    public bool IsHitboxActive(Hitbox hitbox) => (OffBits & BitOf(hitbox)) == 0;

    public void SetHitboxActive(Hitbox hitbox, bool isActive) =>
        OffBits = isActive ? OffBits & ~BitOf(hitbox) : OffBits | BitOf(hitbox);

    /// <summary>
    /// For whoever poses its hitboxes, all at once and each time: nobody has to look in every tick which of them have moved.
    /// </summary>
    public void NotePosture() => Track?.ExpectPosture();

    protected override void Spawned()
    {
        if (Hitboxes.Length > MostHitboxes)
        {
            throw new InvalidOperationException(
                $"{this} has {Hitboxes.Length} hitboxes and may have {MostHitboxes}; none can be hit."
            );
        }

        foreach (var hitbox in _hitboxes)
        {
            hitbox.Root = this;
        }

        // A client's hitboxes stand where its player sees them, so it needs no past.
        var length = Runner.IsServer ? HitboxManager.HistoryTicks + 2 : 1;
        Track =
            Track?.Length == length && Track.Hitboxes.SequenceEqual(_hitboxes, ReferenceEqualityComparer.Instance)
                ? Track
                : new HitboxTrack(Transform, _hitboxes, length);
        Track.Clear();
        Runner.Hitboxes.Add(this);
    }

    protected override void Despawned() => Runner.Hitboxes.Remove(this);

    private IEnumerable<Hitbox> FindHitboxes() =>
        SceneObject
            .GetAllInChildren<Hitbox>(includeInactive: true)
            .Where(hitbox => hitbox.SceneObject.GetInParents<HitboxRoot>() == this);

    private ulong BitOf(Hitbox hitbox) =>
        Hitboxes.IndexOf(hitbox, ReferenceEqualityComparer.Instance) is >= 0 and var index
            ? 1UL << index
            : throw new ArgumentException($"{hitbox} does not belong to {this}.", nameof(hitbox));
}

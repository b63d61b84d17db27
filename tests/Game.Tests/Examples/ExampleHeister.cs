using Engine.Content;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;

namespace Game.Tests.Examples;

/// <summary>What a player of the example wants in one tick.</summary>
internal readonly record struct ExampleInput(Vector3 Walk, Vector3 Look, NetworkBool IsUsing);

/// <summary>Something that a heister can use by looking at one of its hitboxes. Only the authority is asked.</summary>
internal interface IExampleUsable
{
    void Use(PlayerRef user);
}

/// <summary>A player's figure: shows input, prediction, and a ray as that player saw the world.</summary>
[TickBefore(typeof(HitboxManager))]
internal sealed class ExampleHeister : SimulationBehaviour
{
    [Serialized]
    internal float _speed = 4;

    [Serialized]
    internal float _reach = 2;

    [Serialized]
    internal Vector3 _eyes = new(0, 1.5f, 0);

    private readonly List<LagCompensatedHit> _hits = [];

    protected override void Tick()
    {
        // There is input on the authority and on the player's own client; elsewhere the figure follows the snapshots.
        if (!TryGetInput<ExampleInput>(out var input))
        {
            return;
        }

        // A client may send anything, so the limits are applied here and not where the keys are read.
        Transform.Position += input.Walk.Flat.ClampedTo(1) * _speed * Runner.DeltaTime;
        if (input.IsUsing && HasStateAuthority)
        {
            LookedAt(input.Look)?.Use(Object.InputAuthority);
        }
    }

    private IExampleUsable? LookedAt(Vector3 look)
    {
        _hits.Clear();
        Runner.Hitboxes.RaycastAll(
            Transform.Position + _eyes,
            look,
            _reach,
            Object.InputAuthority,
            _hits,
            LayerMask.All
        );
        return _hits is [{ Hitbox: { } nearest }, ..] ? nearest.Root.SceneObject.Get<IExampleUsable>() : null;
    }
}

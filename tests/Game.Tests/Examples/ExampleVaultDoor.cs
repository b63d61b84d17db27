using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;

namespace Game.Tests.Examples;

/// <summary>A door of the level that takes a drill and opens when that is through: shows spawning and rendering.</summary>
internal sealed partial class ExampleVaultDoor : NetworkBehaviour, IExampleUsable
{
    [Serialized]
    internal ExampleDrill _drillTemplate = null!;

    [Serialized]
    internal Transform _drillMount = null!;

    [Serialized]
    internal Transform _leaf = null!;

    [Serialized]
    internal float _openYaw = 98;

    [Serialized]
    internal float _swingSeconds = 3;

    [Serialized, AutoGet]
    internal HitboxRoot _hitboxes = null!;

    [Inject]
    private ExampleAlerts _alerts = null!;

    [Networked]
    public partial ExampleDrill? Drill { get; private set; }

    /// <summary>When it began to open; 0 while it is shut. One time says all that an angle in every tick would.</summary>
    [Networked(nameof(OnOpened))]
    public partial float OpenedAt { get; private set; }

    public bool IsOpen => OpenedAt > 0;

    public void Use(PlayerRef user)
    {
        if (Drill is null && !IsOpen)
        {
            Drill = Runner.Spawn(
                _drillTemplate,
                _drillMount.Position,
                _drillMount.Rotation,
                beforeSpawned: drill => drill.Door = this
            );
        }
    }

    public void Open()
    {
        OpenedAt = Runner.SimulationTime;
        _hitboxes.IsRootActive = false;
    }

    protected override void Render()
    {
        if (IsOpen)
        {
            var swung = Scalars.Clamp01((Runner.InterpolationRenderTime - OpenedAt) / _swingSeconds);
            _leaf.LocalRotation = Quaternion.Euler(0, Scalars.SmoothStep(0, 1, swung) * _openYaw);
        }
    }

    // A change reaches those who join later too; a remote call only those who are there.
    private void OnOpened() => _alerts.Show("The vault is open");
}

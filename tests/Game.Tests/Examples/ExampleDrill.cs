using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;

namespace Game.Tests.Examples;

/// <summary>Drills through a vault door and jams once on the way: shows state, change methods and remote calls.</summary>
[TickAfter(typeof(ExampleHeister))]
internal sealed partial class ExampleDrill : NetworkBehaviour, IExampleUsable
{
    private const float TurnsPerSecond = 7;

    [Serialized]
    internal Transform _bit = null!;

    [Serialized]
    internal float _jamsWithSecondsLeft;

    [Inject]
    private ExampleAlerts _alerts = null!;

    [Networked]
    public partial ExampleVaultDoor? Door { get; set; }

    /// <summary>Of drilling; the template says how many it begins with.</summary>
    [Networked]
    public partial float SecondsLeft { get; set; }

    [Networked(nameof(OnJamChanged))]
    public partial bool IsJammed { get; private set; }

    // Networked although only the authority asks: a pool brings a plain field back as the last life left it.
    [Networked]
    private partial bool HasJammed { get; set; }

    public void Use(PlayerRef user)
    {
        if (IsJammed)
        {
            IsJammed = false;
            Thank(user);
        }
    }

    protected override void Tick()
    {
        // Every peer ticks, and only one decides.
        if (!HasStateAuthority || IsJammed)
        {
            return;
        }

        SecondsLeft -= Runner.DeltaTime;
        if (SecondsLeft <= 0)
        {
            Door?.Open();
            Runner.Despawn(Object);
        }
        else if (SecondsLeft <= _jamsWithSecondsLeft && !HasJammed)
        {
            IsJammed = HasJammed = true;
        }
    }

    protected override void Render() =>
        _bit.LocalRotation = Quaternion.Euler(0, 0, Interpolated.SecondsLeft * TurnsPerSecond * 360);

    [Rpc(To = RpcTarget.Player)]
    private partial void Thank(PlayerRef mechanic);

    private void OnThank(PlayerRef mechanic) => _alerts.Show("You fixed the drill");

    private void OnJamChanged() => _alerts.Show(IsJammed ? "The drill is jammed" : "The drill runs again");
}

using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Shows half of the local player's round trip, in milliseconds.</summary>
public sealed class DisplayRtt : Component
{
    [Serialized]
    internal Text _text = null!;

    /// <summary>Nothing is written while it is faded out, as it is for most players.</summary>
    [AutoGet]
    internal CanvasGroup _group = null!;

    [Inject]
    private NetworkRunner _runner = null!;

    private Throttler _throttler = new(1);

    protected override void Update()
    {
        if (
            _throttler.TryTick(Clock.DeltaTime)
            && _group.Alpha > 0
            && _runner is { IsRunning: true, LocalPlayer: { IsValid: true } player }
        )
        {
            _text.Value = $"Ping: {_runner.GetPlayerRtt(player) * 500:N0}";
        }
    }
}

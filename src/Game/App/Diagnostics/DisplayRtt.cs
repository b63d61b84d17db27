using Engine.Content;
using Engine.Net;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Shows half of the local player's round trip, in milliseconds.</summary>
public sealed class DisplayRtt : Component
{
    [Serialized]
    internal Text _text = null!;

    [Serialized]
    internal NetworkRunner? _runner;

    protected override void Awake() => Streams.Interval(TimeSpan.FromSeconds(1)).Subscribe(_ => Show()).AddTo(this);

    private void Show()
    {
        if (_runner is { IsRunning: true, LocalPlayer: { IsValid: true } player })
        {
            _text.Value = $"Ping: {_runner.GetPlayerRtt(player) * 500:N0}";
        }
    }
}

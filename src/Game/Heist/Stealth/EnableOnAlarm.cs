using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Shows things of a level once somebody has raised the alarm, on every peer.</summary>
public sealed class EnableOnAlarm : SimulationBehaviour
{
    [Serialized]
    internal List<SceneObject> _enableOnAlarm = [];

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    private IDisposable? _binding;

    protected override void Spawned() => FollowAsync().Forget();

    protected override void Despawned() => _binding?.Dispose();

    private async Task FollowAsync()
    {
        var mode = await _matchModeLocator.ToTask();
        if (this.HasValidObject())
        {
            _binding = mode
                .SceneObject.Get<GlobalHeistAlertness>()
                ?.GetModel()
                .Alerted.Subscribe(isAlerted => _enableOnAlarm.ForEach(each => each.IsActive = isAlerted));
        }
    }
}

using Backend;

namespace RadazUvodarIderezi.Scripts.PlayFab;

public sealed partial class PlayFabAsync
{
    private readonly AsyncLocal<bool> _isErrand = new();
    private Task _ownAccountBack = Task.CompletedTask;

    /// <summary>
    /// Runs an errand as another account, whose context it may fill by signing in. All other calls wait meanwhile and
    /// the player's own account always comes back, so that nothing of one account is ever written to the other.
    /// </summary>
    internal async Task ActAs(PlayFabAuthenticationContext other, Func<Task> errand)
    {
        await WaitForTurn();
        var player = PlayFabSettings.StaticPlayer;
        var own = new PlayFabAuthenticationContext();
        var back = new TaskCompletionSource();
        own.CopyFrom(player);
        player.CopyFrom(other);
        (_ownAccountBack, _isErrand.Value) = (back.Task, true);
        try
        {
            await errand();
        }
        finally
        {
            other.CopyFrom(player);
            player.CopyFrom(own);
            back.SetResult();
        }
    }

    private async Task WaitForTurn()
    {
        while (!_isErrand.Value && !_ownAccountBack.IsCompleted)
        {
            await _ownAccountBack;
        }
    }
}

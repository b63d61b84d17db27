using Engine;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>
/// Whoever hosts a match reads each player's gear from the backend, so what the player has changed last has to be there
/// before he joins. A backend that does not take it keeps nobody from the match.
/// </summary>
public sealed class PushLoadoutPreLaunch(PlayFabEntityObjectsFacade saves, ILogger logger) : IRequirePreLaunchInit
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    public LocalisationKey Description => "PREWARM_LOADOUT";

    public async Task PreLaunchInitAsync(TaskProgress taskProgress)
    {
        try
        {
            await saves.PushNow().WaitAsync(Patience, Application.Current.Clock);
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            logger.LogWarning(exception, "The match may begin with gear from before the last change");
        }

        taskProgress.ReportComplete();
    }
}

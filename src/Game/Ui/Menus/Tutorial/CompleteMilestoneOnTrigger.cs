using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>Notes that the player has come this far in a match that teaches.</summary>
public sealed class CompleteMilestoneOnTrigger : Component, ITriggerable
{
    [Serialized]
    internal TutorialMilestoneAsset _tutorialMilestone = null!;

    [Inject]
    private TutorialMilestoneFacade _tutorialMilestoneFacade = null!;

    [Inject]
    private ILogger _logger = null!;

    public void Trigger()
    {
        try
        {
            _tutorialMilestoneFacade.Complete(_tutorialMilestone);
            _logger.LogInformation("Player completed tutorial milestone {0}", _tutorialMilestone.ShortId);
        }
        catch (InvalidOperationException exception)
        {
            _logger.LogInformation("{0} {1}", exception.Message, _tutorialMilestone.ShortId);
        }
    }
}

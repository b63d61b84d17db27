using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Announces a new objective. A HUD sets itself in the locator; without one, the chain goes on unannounced.</summary>
public interface IObjectiveBanner
{
    void ShowObjectiveActivated(LocalisationKey description);
}

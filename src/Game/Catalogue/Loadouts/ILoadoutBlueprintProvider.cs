using Backend.ClientModels;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Says what the heroes of a match carry.</summary>
public interface ILoadoutBlueprintProvider
{
    /// <summary>The preset that a player has saved as equipped, with the levels of the items that he owns.</summary>
    Task<LoadoutBlueprint> GetLoadoutBlueprint(EntityKey entityKey);

    /// <summary>The bots' presets in turn; where players fight players, each twice, so that both sides get it.</summary>
    Task<LoadoutBlueprint> GetRandomLoadoutBlueprint(bool isPvP);
}

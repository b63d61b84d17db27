using Newtonsoft.Json;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>The steps of the tutorial that the player has completed.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class TutorialMilestoneState
{
    public HashSet<ShortId> CompletedMilestones { get; } = [];

    [JsonProperty("Completed")]
    private ShortId[]? Stored
    {
        get => [.. CompletedMilestones];
        set
        {
            CompletedMilestones.Clear();
            CompletedMilestones.UnionWith(value ?? []);
        }
    }
}

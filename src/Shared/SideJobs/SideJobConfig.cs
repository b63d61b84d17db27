namespace RadazUvodarIderezi.Shared.SideJobs;

/// <summary>What a side job asks. A filter that is not empty restricts where progress counts.</summary>
[JsonObject(MemberSerialization.OptIn)]
public struct SideJobConfig
{
    /// <summary>Also the key of its text, which takes the required number.</summary>
    [JsonProperty]
    public string Id { get; set; }

    [JsonProperty("Required")]
    public int RequiredEvents { get; set; }

    [JsonProperty("Reward")]
    public int RewardCount { get; set; }

    /// <summary>The behaviour that counts the events in a match.</summary>
    [JsonProperty("BehaviourId")]
    public ShortId SideJobBehaviourId { get; set; }

    [JsonProperty]
    public int Index { get; set; }

    [JsonProperty]
    public SideJobCategory SideJobCategory { get; set; }

    [JsonProperty]
    public IReadOnlyList<Difficulty> Difficulties
    {
        readonly get => field ?? [];
        set;
    }

    [JsonProperty]
    public IReadOnlyList<District> Districts
    {
        readonly get => field ?? [];
        set;
    }

    [JsonProperty]
    public IReadOnlyList<MatchModeCategory> MatchModeCategories
    {
        readonly get => field ?? [];
        set;
    }

    [JsonProperty]
    public IReadOnlyList<string> MatchConfigShortIds
    {
        readonly get => field ?? [];
        set;
    }

    [JsonProperty]
    public IReadOnlyList<string> CharacterShortIds
    {
        readonly get => field ?? [];
        set;
    }

    [JsonProperty]
    public IReadOnlyList<CharacterCategory> CharacterCategories
    {
        readonly get => field ?? [];
        set;
    }

    [JsonProperty]
    public IReadOnlyList<string> FirearmShortIds
    {
        readonly get => field ?? [];
        set;
    }

    [JsonProperty]
    public IReadOnlyList<FirearmCategory> FirearmCategories
    {
        readonly get => field ?? [];
        set;
    }

    [JsonProperty]
    public IReadOnlyList<string> ThrowableShortIds
    {
        readonly get => field ?? [];
        set;
    }
}

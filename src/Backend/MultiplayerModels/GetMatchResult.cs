namespace Backend.MultiplayerModels;

public sealed class GetMatchResult
{
    public string? MatchId { get; set; }
    public List<string>? RegionPreferences { get; set; }
}

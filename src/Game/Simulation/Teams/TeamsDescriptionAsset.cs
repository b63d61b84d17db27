using Engine;
using Engine.Content;
using Engine.Mathematics;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>How the teams are called and coloured.</summary>
public sealed class TeamsDescriptionAsset : DataAsset
{
    [Serialized]
    internal List<TeamDescription> _teamDescriptions = [];

    public TeamDescription? GetTeamDescription(int networkTeamId)
    {
        var description = _teamDescriptions.Find(each => each.NetworkTeamId == networkTeamId);
        if (description is null)
        {
            Application.Current.Log.Error("Invalid networkTeamId, could not retrieve TeamDescription");
        }

        return description;
    }
}

[Serializable]
public sealed class TeamDescription
{
    public int NetworkTeamId { get; init; }

    /// <summary>The text key of the team's name.</summary>
    public string TeamName { get; init; } = "";
    public Color TeamColour { get; init; }
}

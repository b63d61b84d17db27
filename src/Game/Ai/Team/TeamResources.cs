namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>What an agent's team has decided for him, and lets him know.</summary>
public sealed class TeamResources
{
    /// <summary>Those who are on his side, without himself.</summary>
    public List<AiAgent> Teammates { get; } = [];

    public List<AiAgent> Enemies { get; } = [];

    /// <summary>The cover that is meant for him. He has to give it up himself.</summary>
    public Cover? CurrentCover { get; set; }
}

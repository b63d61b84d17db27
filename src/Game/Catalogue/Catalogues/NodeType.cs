namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>What a queue's node on the world map stands for.</summary>
public enum NodeType
{
    PvP,
    PvE,
}

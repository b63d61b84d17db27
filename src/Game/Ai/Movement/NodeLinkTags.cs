namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>The tags of what is not plain ground. An agent's paths keep off them.</summary>
public enum NodeLinkTags
{
    AnimationLink = 5,
    Disabled = 6,
}

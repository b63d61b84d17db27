using Engine.Navigation;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>A gap or a ledge that is crossed with a run and a jump.</summary>
public sealed class JumpLink : NavigationLink
{
    public JumpLink() => Tag = (int)NodeLinkTags.JumpLink;
}

using Engine.Animation;
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Waits for the crew with an engine running, and nods once he has been told to go.</summary>
public sealed class Accomplice : Component, ITriggerable
{
    [Serialized]
    internal Animator _animator = null!;

    /// <summary>The animation state in which he waits.</summary>
    [Serialized]
    internal string _waiting = "Wait";

    /// <summary>Of a layer that is added to it.</summary>
    [Serialized]
    internal string _answer = "Nod";

    public void Trigger() => _animator.Play(_answer);

    protected override void OnEnable() => _animator.Play(_waiting);
}

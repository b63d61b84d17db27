using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>What a hand holds during a part of a motion, as that hand sees it.</summary>
[Serializable]
public sealed class HeldThing
{
    public ViewSelector<Transform> Template;
    public bool IsInLeftHand;

    /// <summary>Fractions of the motion between which it is seen.</summary>
    public float From;

    /// <inheritdoc cref="From"/>
    public float Until = 1;

    /// <summary>Seconds after which the motion begins anew; at 0 it lasts as long as its state.</summary>
    public float RepeatsAfter;
}

using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace Legacy.Ui;

/// <summary>Keeps another rectangle at its own place.</summary>
public sealed class PseudoLinker : Component
{
    [Serialized]
    internal RectTransform m_TargetTransform = null!;

    protected override void Update() => m_TargetTransform.Position = Transform.Position;
}

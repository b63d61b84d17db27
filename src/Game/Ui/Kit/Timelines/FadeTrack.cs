using Engine.Animation;
using Engine.Content;
using Engine.Mathematics;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Fades a group along a curve over the track's seconds.</summary>
public sealed class FadeTrack : TimelineTrack
{
    [Serialized]
    internal CanvasGroup _group = null!;

    [Serialized]
    internal Curve _alpha = null!;

    public override void Show(float seconds) => _group.Alpha = _alpha.Evaluate(seconds);
}

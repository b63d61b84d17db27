using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Lies over a match for a while without being a part of the HUD, and has markers make way all the same.</summary>
public sealed class PassingPanel : UiComponent
{
    protected override void OnEnable() => Application.Facility<Shown>().Panels.Add(RectTransform);

    protected override void OnDisable() => Application.Facility<Shown>().Panels.Remove(RectTransform);

    internal sealed class Shown
    {
        public List<RectTransform> Panels { get; } = [];
    }
}

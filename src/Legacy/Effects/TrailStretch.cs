/*
 * Each time it is enabled, a routine runs for the trail's lifetime, fading the material and taking
 * both widths from their original values to the multiplied ones. Enabling and disabling both raise
 * m_RoutineID, so an older routine ends at its next check.
 */
using Engine.Async;
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Effects;

/// <summary>Widens a projectile's trail while it fades.</summary>
public sealed class TrailStretch : Component
{
    [Serialized]
    internal float m_StartWidthIncreaseMultiplier = 1;

    [Serialized]
    internal float m_EndWidthIncreaseMultiplier = 1;

    private TrailRenderer m_TrailRenderer = null!;
    private float m_OriginalStartWidth;
    private float m_OriginalEndWidth;
    private int m_RoutineID;

    protected override void Awake()
    {
        // The widths are kept because the routine overwrites them; otherwise each run would start
        // from the last one's result.
        m_TrailRenderer = SceneObject.Require<TrailRenderer>();
        (m_OriginalStartWidth, m_OriginalEndWidth) = (m_TrailRenderer.StartWidth, m_TrailRenderer.EndWidth);
    }

    protected override void OnEnable() => StartRoutine(Stretch(++m_RoutineID));

    protected override void OnDisable() => m_RoutineID++;

    private IEnumerable<Wait> Stretch(int id)
    {
        var material = m_TrailRenderer.Material;
        var timer = new TimedObjectNotCompensate(m_TrailRenderer.Lifetime);
        for (var passed = 0f; id == m_RoutineID && passed < 1; )
        {
            // Halfway, at 0.5, alpha is 0.5 and a multiplier of 3 doubles the width. The loop
            // tests this only afterwards, so the step that reaches 1 is still applied.
            passed = timer.Normalized01;
            material.Color = material.Color with { A = 1 - passed };
            m_TrailRenderer.StartWidth = m_OriginalStartWidth * float.Lerp(1, m_StartWidthIncreaseMultiplier, passed);
            m_TrailRenderer.EndWidth = m_OriginalEndWidth * float.Lerp(1, m_EndWidthIncreaseMultiplier, passed);
            yield return Wait.NextFrame;
        }
    }
}

/*
 * Start launches a routine that gives the light a random intensity, waits for a random time and
 * repeats this while the light is alive. The light is required on the same object.
 */
using Engine.Async;
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Effects;

public sealed class FlickeringLight : Component
{
    /// <summary>The least and the most seconds between two changes.</summary>
    [Serialized]
    internal float m_MinFlickerSpeed = 0.01f;

    [Serialized]
    internal float m_MaxFlickerSpeed = 0.1f;

    /// <summary>
    /// These bounds replace the light's own intensity and do not scale it.
    /// </summary>
    [Serialized]
    internal float m_MinLightIntensity = 0.1f;

    [Serialized]
    internal float m_MaxLightIntensity = 2;

    protected override void Start() => StartRoutine(Flicker(SceneObject.Require<Light>()));

    private IEnumerable<Wait> Flicker(Light light)
    {
        while (light.IsAlive())
        {
            light.Intensity = Application.Random.Range(m_MinLightIntensity, m_MaxLightIntensity);
            yield return Wait.Seconds(Application.Random.Range(m_MinFlickerSpeed, m_MaxFlickerSpeed));
        }
    }
}

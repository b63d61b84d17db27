/*
 * Runs each flash as a routine: the public Flash picks a renderer, and the private one shows it,
 * dims the lights over m_FlashDuration and switches everything off. m_RoutineID holds the number
 * of the latest request, and a routine with an older number ends its loop. flashIsRunning makes a
 * new flash wait until the one before has switched itself off. Awake has to gather the renderers
 * first, for without them Flash and SetExtraMuzzle do nothing.
 */
using Engine.Async;
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Rooms;
using static Legacy.Rooms.LODDefs;

namespace Legacy.Effects;

/// <summary>Shows any one of its renderers for a moment, with lights that fade.</summary>
public sealed class MuzzleFlash : Component
{
    [Serialized]
    internal List<LightHolder> m_MuzzleFlashLights = [];

    [Serialized]
    internal float m_FlashDuration = 0.2f;

    /// <summary>Others light less of the level when its effects are reduced.</summary>
    [Serialized]
    internal bool m_IsOnPlayersWeapon;

    private List<Renderer> m_Renderers = [];
    private Renderer? m_ActiveRenderer;
    private Renderer? m_ExtraRenderer;
    private int m_RoutineID;
    private bool flashIsRunning;

    /// <summary>One after another, if the last is not over.</summary>
    public void Flash()
    {
        if (m_Renderers.Count > 0)
        {
            m_ActiveRenderer = Application.Random.Pick(m_Renderers);
            // Adds up to a quarter turn to the present rotation, so the turns build up from flash
            // to flash.
            Transform.LocalRotation *= Quaternion.CreateFromAxisAngle(
                Vector3.UnitZ,
                Application.Random.Range(0, MathF.PI / 2)
            );
            // Raising the number first tells a running flash to stop; the new one carries the
            // raised number.
            StartRoutine(Flash(++m_RoutineID));
        }
    }

    /// <summary>Leaves only the lights to fade.</summary>
    public void StopFlashing()
    {
        if (m_ActiveRenderer is not null)
        {
            // Without a renderer the new routine switches only lights. The running one holds its
            // own reference and still hides what it showed.
            m_ActiveRenderer = null;
            StartRoutine(Flash(++m_RoutineID));
        }
    }

    public void SwitchEverything(bool inOn) => Switch(inOn, m_ActiveRenderer);

    /// <summary>Flickers until another flash begins.</summary>
    public IEnumerable<Wait> FlashLights(float inLightDecreaseNormalized, int inRoutineID)
    {
        // Ends at once if the number given is not the current one.
        while (inRoutineID == m_RoutineID)
        {
            m_MuzzleFlashLights.ForEach(holder =>
                holder.Shine(Application.Random.Range(inLightDecreaseNormalized, 1f))
            );
            yield return Wait.NextFrame;
        }
    }

    /// <summary>Another renderer that is seen with each flash, in the place of the last such one.</summary>
    public void SetExtraMuzzle(Renderer? inTemplate)
    {
        if (m_Renderers.Count > 0)
        {
            // The clone hangs below this object and moves with it. Null only removes the last one.
            m_ExtraRenderer.OrNull()?.SceneObject.Destroy();
            m_ExtraRenderer = inTemplate is null
                ? null
                : SceneObject.AddChild(inTemplate.SceneObject.Clone()).Require<Renderer>();
            m_ExtraRenderer?.Enabled = false;
        }
    }

    protected override void Awake()
    {
        // Gathered once, so an extra muzzle added later is not among those picked from.
        m_Renderers = [.. SceneObject.GetAllInChildren<Renderer>(includeInactive: true)];
        m_Renderers.ForEach(renderer => renderer.Enabled = false);
        // The masks must be remembered before Reach adds to them, as it starts from the remembered
        // mask each time.
        m_MuzzleFlashLights.ForEach(holder => holder.Remember());
    }

    protected override void OnEnable()
    {
        if (!m_IsOnPlayersWeapon)
        {
            var isRich = LODManager.CurrentEffectLOD >= LOD.High;
            m_MuzzleFlashLights.ForEach(holder => holder.Reach(isRich));
        }

        SwitchEverything(false);
    }

    protected override void OnDisable()
    {
        m_RoutineID++;
        // A flash cut off before its last line would otherwise leave the flag set and keep later
        // ones waiting.
        flashIsRunning = false;
    }

    private IEnumerable<Wait> Flash(int id)
    {
        // A request that is outdated by the time its wait ends skips the loop, and so switches on
        // and off without a frame between.
        yield return Wait.While(() => flashIsRunning);
        flashIsRunning = true;
        // Held locally because Flash and StopFlashing change m_ActiveRenderer meanwhile, and the
        // renderer shown here is the one to hide.
        var renderer = m_ActiveRenderer;
        Switch(true, renderer);
        // With 0.2 seconds and frames of 0.02, the level falls by 0.1 a frame.
        for (var level = 1f; id == m_RoutineID && level > 0; level -= Clock.DeltaTime / m_FlashDuration)
        {
            m_MuzzleFlashLights.ForEach(holder => holder.Shine(level));
            yield return Wait.NextFrame;
        }

        Switch(false, renderer);
        flashIsRunning = false;
    }

    private void Switch(bool isOn, Renderer? renderer)
    {
        if (renderer.IsAlive())
        {
            renderer.Enabled = isOn;
            m_ExtraRenderer.OrNull()?.Enabled = isOn;
        }

        m_MuzzleFlashLights.ForEach(holder => holder.Switch(isOn));
    }

    public sealed class LightHolder
    {
        [Serialized]
        internal Light? m_Light;

        [Serialized]
        internal float m_InitialIntensity = 1;

        [Serialized]
        internal float m_InitialRange = 6;

        public LayerMask InitialLayerMask { get; private set; }

        internal void Remember() => InitialLayerMask = m_Light?.CullingMask ?? default;

        internal void Reach(bool isRich)
        {
            // A range of 6 becomes 12 at high effects.
            m_Light?.Range = m_InitialRange * (isRich ? 2 : 1);
            m_Light?.CullingMask = new(InitialLayerMask.Bits | (isRich ? (int)PhysX.LayerMask.ObjectsToSectorCull : 0));
        }

        internal void Shine(float level) => m_Light.OrNull()?.Intensity = m_InitialIntensity * level;

        internal void Switch(bool isOn)
        {
            m_Light.OrNull()?.Enabled = isOn;
            if (isOn)
            {
                Shine(1);
            }
        }
    }
}

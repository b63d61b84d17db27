/*
 * Keeps the levels of detail and the effect switches in one State facility, which the static
 * properties read and the instance setters write. Each setter stores its value before it raises
 * its event, so a listener already reads the new one. Changes of the model or effect level also go
 * through SwitchLOD, which tells the sector graph before and after. Apart from that, effects
 * register for depth textures, and the two request lists are reduced to two flags for the
 * UpdateCameras of the derived class.
 */
using Engine.Scenes;
using static Legacy.Rooms.LODDefs;

namespace Legacy.Rooms;

/// <summary>
/// Says how much of a level is built and shown. The levels themselves are there without any manager; only its events
/// need one.
/// </summary>
public abstract class LODManager : ComponentSingleton<LODManager>
{
    /// <summary>
    /// Kept by each manager, unlike the State. The 5 is a starting capacity and no limit.
    /// </summary>
    private readonly List<Component> m_DepthRequests = new(5);
    private readonly List<Component> m_DepthNormalRequests = new(5);

    public event Action<LOD>? OnModelLODChanged;
    public event Action<LOD>? OnShaderLODChanged;
    public event Action<LOD>? OnEffectLODChanged;

    // These three are raised by every assignment.
    public event Action<bool>? OnUseHDRChanged;
    public event Action<bool>? OnUseSSAOChanged;
    public event Action<bool>? OnUseDOFChanged;

    public static LOD CurrentModelLOD => Current.m_CurrentModelLOD;
    public static LOD CurrentShaderLOD => Current.m_CurrentShaderLOD;
    public static LOD CurrentEffectLOD => Current.m_CurrentEffectLOD;
    public static bool UseHDR => Current.m_UseHDR;
    public static bool UseSSAO => Current.m_UseSSAO;
    public static bool UseDOF => Current.m_UseDOF;

    private static State Current => Engine.Application.Current.Facility<State>();

    /// <summary>Shows all rooms anew if the level is another.</summary>
    public void SetCurrentModelLOD(LOD inValue)
    {
        // An equal level ends here, without an event and without the cost of a switch, which
        // forces a garbage collection.
        if (inValue != CurrentModelLOD)
        {
            SwitchLOD(inValue, CurrentEffectLOD);
            OnModelLODChanged?.Invoke(inValue);
        }
    }

    /// <inheritdoc cref="SetCurrentModelLOD"/>
    public void SetCurrentEffectLOD(LOD inValue)
    {
        if (inValue != CurrentEffectLOD)
        {
            SwitchLOD(CurrentModelLOD, inValue);
            OnEffectLODChanged?.Invoke(inValue);
        }
    }

    /// <summary>
    /// Does not go through SwitchLOD, so the sector graph hears nothing of a change of shaders.
    /// </summary>
    public void SetCurrentShaderLOD(LOD inValue)
    {
        if (inValue != CurrentShaderLOD)
        {
            Current.m_CurrentShaderLOD = inValue;
            OnShaderLODChanged?.Invoke(inValue);
        }
    }

    public void SetUseHDR(bool inValue)
    {
        Current.m_UseHDR = inValue;
        OnUseHDRChanged?.Invoke(inValue);
    }

    public void SetUseSSAO(bool inValue)
    {
        Current.m_UseSSAO = inValue;
        OnUseSSAOChanged?.Invoke(inValue);
    }

    public void SetUseDOF(bool inValue)
    {
        Current.m_UseDOF = inValue;
        OnUseDOFChanged?.Invoke(inValue);
    }

    /// <summary>
    /// Throws for None before either list is touched. Duplicates are looked for in the list of the
    /// given mode alone, so one effect may stand in both lists.
    /// </summary>
    public void RegisterForRenderMode(DepthTextureMode inDepthTextureMode, Component inPostProcessEffect)
    {
        var requests = inDepthTextureMode switch
        {
            DepthTextureMode.Depth => m_DepthRequests,
            DepthTextureMode.DepthNormals => m_DepthNormalRequests,
            _ => throw new ArgumentOutOfRangeException(nameof(inDepthTextureMode)),
        };
        AddDepthRequest(requests, inPostProcessEffect);
        UpdateCameras();
    }

    /// <summary>
    /// The caller names no mode, so both lists are searched; Remove leaves a list as it is if the
    /// effect is not in it.
    /// </summary>
    public void UnregisterForRenderMode(Component inPostProcessEffect)
    {
        m_DepthRequests.Remove(inPostProcessEffect);
        m_DepthNormalRequests.Remove(inPostProcessEffect);
        UpdateCameras();
    }

    protected abstract void UpdateCameras(bool inWantDepth, bool inWantDepthNormal);

    /// <summary>
    /// Takes both levels, the unchanged one with its present value, so that a change of either
    /// follows the same path. The assignment must stay between the two calls: during the first the
    /// static properties still give the old levels, during the second the new ones.
    /// </summary>
    private static void SwitchLOD(LOD model, LOD effect)
    {
        SectorGraph.OnBeforeLODChange();
        (Current.m_CurrentModelLOD, Current.m_CurrentEffectLOD) = (model, effect);
        SectorGraph.OnAfterLODChange();

        // Nobody is playing in this moment, and what the old level needed is large.
        GC.Collect();
    }

    /// <summary>
    /// One Depth request and no DepthNormals request give (true, false). A flag falls back only
    /// when the last effect has left its list.
    /// </summary>
    private void UpdateCameras() => UpdateCameras(m_DepthRequests.Count > 0, m_DepthNormalRequests.Count > 0);

    private void AddDepthRequest(List<Component> requests, Component effect)
    {
        if (requests.Contains(effect))
        {
            Application.Log.Error("PostProcessEffect is already registered", effect);
        }
        else
        {
            requests.Add(effect);
        }
    }

    /// <summary>
    /// What the static properties give before any setter has run. As the levels start at High,
    /// setting High first raises no level event.
    /// </summary>
    private sealed class State
    {
        public LOD m_CurrentModelLOD = LOD.High;
        public LOD m_CurrentShaderLOD = LOD.High;
        public LOD m_CurrentEffectLOD = LOD.High;
        public bool m_UseHDR;
        public bool m_UseSSAO;
        public bool m_UseDOF;
    }
}

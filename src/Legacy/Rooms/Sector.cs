/*
 * Keeps the contents of one room in step with what the viewer can see. Start switches them off,
 * links shared things to their counters and registers the room with SectorGraph, which from then
 * on calls Show and Hide. The trigger callbacks run a cycle of their own, from Closed to Opened to
 * Closing and back, which works the doorways and exclusive renderers and tells the graph where the
 * viewer is. Both paths meet in the SharedRenderer counters, so what is counted up has to be
 * counted down at the same level of detail. OnDestroy leaves the graph first, then gives back
 * counts and links.
 */
using Engine.Async;
using Engine.Content;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;
using static Legacy.Rooms.LODDefs;

namespace Legacy.Rooms;

/// <summary>
/// A room: a trigger volume with all that stands in it, sorted by level of detail. Everything is off until
/// <see cref="SectorGraph"/> says that the room can be seen.
/// </summary>
public partial class Sector : Component
{
    private const string MissingRenderer =
        "<size=13><color=red><b>Fatal error while starting MeshRenderers - ReGenerate PortalVane Sectors!</b></color></size>";

    /// <summary>The layers on which somebody counts as the viewer, whose probe is on the last one.</summary>
    [Serialized]
    internal PhysX.LayerMask m_LayerMask = PhysX.LayerMask.PlayerTriggerCollider;

    /// <summary>
    /// Told to open when the viewer comes in, and to close once the viewer has left.
    /// </summary>
    [Serialized]
    internal List<PortalBase> m_OpenPortalWhenEntering = [];

    [Serialized]
    internal List<PortalBase> m_ClosePortalWhenEntering = [];

    /// <summary>Open only while the viewer is in one of the rooms that list them.</summary>
    [Serialized]
    internal List<PortalBase> m_ClosePortalWhenLeaving = [];

    /// <summary>
    /// Read once, when Start registers the room; the graph keeps its own copy.
    /// </summary>
    [Serialized]
    internal bool m_UseOcclusionCulling;

    [Serialized]
    internal List<SConnectionInfo> m_Neighbours = [];

    // Each has a slot for every level of detail; the first holds what is there at all of them.
    [Serialized]
    internal MeshRendererHolder[] m_MeshRenderers = Slots<MeshRendererHolder>();

    /// <summary>
    /// From here on the slot is picked by the effect level, while the renderers go by the model
    /// level.
    /// </summary>
    [Serialized]
    internal LightHolder[] m_Lights = Slots<LightHolder>();

    [Serialized]
    internal AudioSourceHolder[] m_AudioSources = Slots<AudioSourceHolder>();

    [Serialized]
    internal AnimationHolder[] m_Animations = Slots<AnimationHolder>();

    [Serialized]
    internal ScriptHolder[] m_Scripts = Slots<ScriptHolder>();

    [Serialized]
    internal ComponentHolder[] m_OtherComponents = Slots<ComponentHolder>();

    [Serialized]
    internal bool m_DrawGizmo = true;

    /// <summary>
    /// Guards the shared counts: a second Hide, or a second Show without arguments, changes
    /// nothing.
    /// </summary>
    private bool m_IsShown;
    private SectorState m_SectorState;
    /// <summary>
    /// Goes up at entry and exit, so that a waiting CloseUnlessBack can tell that it is out of
    /// date.
    /// </summary>
    private int m_SectorExitRoutineID;

    public enum SectorState
    {
        Closed = 0,

        /// <summary>The viewer has left, and may be back in the next frame.</summary>
        Closing = 1,
        Opened = 2,
    }

    public bool IsShown => m_IsShown;
    public List<SConnectionInfo> Neighbours => m_Neighbours;

    /// <summary>While it is torn down, the graph still has to find it.</summary>
    internal bool IsBeingRemoved { get; private set; }

    public void Show()
    {
        if (!m_IsShown)
        {
            // Set first, as a script that comes on may open a door, upon which all rooms are looked at again.
            m_IsShown = true;
            Show(LODManager.CurrentModelLOD, LODManager.CurrentEffectLOD);
        }
    }

    /// <summary>
    /// Leaves m_IsShown as it is, so a repeated call adds to the shared counts again.
    /// </summary>
    public void Show(LOD inGraphicLOD, LOD inEffectLOD) => Switch(inGraphicLOD, inEffectLOD, isOn: true);

    public void Hide()
    {
        if (m_IsShown)
        {
            m_IsShown = false;
            // Goes by the levels that are current now, so it has to run before they change, or the
            // counts of the old level would stay up. OnBeforeLODChange sees to that.
            Switch(LODManager.CurrentModelLOD, LODManager.CurrentEffectLOD, isOn: false);
        }
    }

    /// <summary>Only the first doorway between two rooms is kept.</summary>
    public bool AddConnection(Sector inSectorOther, Portal? inPortal)
    {
        if (m_Neighbours.Find(connection => connection.m_Sector == inSectorOther) is not { } known)
        {
            m_Neighbours.Add(new(inSectorOther, inPortal));
            return true;
        }

        // The same doorway given again is passed over in silence; a different one is logged and
        // dropped.
        if (known.m_Portal != inPortal)
        {
            Application.Log.Error(
                $"More than one portal[{inPortal?.Name}] is connecting same sectors! [{inSectorOther.Name}]",
                inPortal
            );
        }

        return false;
    }

    /// <summary>
    /// The graph copies the links when the room registers, so clearing them here does not take them
    /// out of its nodes.
    /// </summary>
    public void ClearAllConnections() => m_Neighbours.Clear();

    /// <summary>What changes for a viewer who comes in.</summary>
    public void HandleEnteringSector()
    {
        m_OpenPortalWhenEntering.ForEach(portal => portal.Open());
        m_ClosePortalWhenEntering.ForEach(portal => portal.Close());
        m_ClosePortalWhenLeaving.ForEach(portal => portal.GroupOpen());
        // HandleLeavingSector takes these counts back from the same two slots.
        ShowExclusiveRenderers(LOD.Always);
        ShowExclusiveRenderers(LODManager.CurrentModelLOD);
    }

    /// <summary>
    /// Undoes HandleEnteringSector step by step. The graph also calls it before a change of detail,
    /// with the viewer still inside, which is why it leaves m_SectorState alone.
    /// </summary>
    public void HandleLeavingSector()
    {
        m_OpenPortalWhenEntering.ForEach(portal => portal.Close());
        m_ClosePortalWhenEntering.ForEach(portal => portal.Open());
        m_ClosePortalWhenLeaving.ForEach(portal => portal.GroupClose());
        HideExclusiveRenderers(LOD.Always);
        HideExclusiveRenderers(LODManager.CurrentModelLOD);
    }

    /// <summary>
    /// Exclusive renderers use the same counters as shared ones, so one that another room still
    /// shows stays on when the viewer leaves.
    /// </summary>
    public void ShowExclusiveRenderers(LOD inLOD) =>
        Count(m_MeshRenderers[(int)inLOD].m_LinkedExclusiveMeshRenderers, isOn: true);

    public void HideExclusiveRenderers(LOD inLOD) =>
        Count(m_MeshRenderers[(int)inLOD].m_LinkedExclusiveMeshRenderers, isOn: false);

    /// <summary>
    /// Runs only on entry to a closed room, not when the viewer comes back while it is closing.
    /// </summary>
    protected virtual void HandleCollisionEntering(Collider inOther) { }

    /// <summary>
    /// Runs at the exit itself, before it is known whether the room will close.
    /// </summary>
    protected virtual void HandleCollisionLeaving(Collider inOther) { }

    protected override void Awake()
    {
        SceneObject.Get<Renderer>()?.Enabled = false;
        m_ClosePortalWhenLeaving.ForEach(portal => portal.GroupClose());
    }

    protected override void Start()
    {
        foreach (var holder in m_MeshRenderers)
        {
            StartMeshRenderers(holder);
        }

        Start(m_Lights);
        Start(m_AudioSources);
        Start(m_Animations);
        Start(m_Scripts);
        Start(m_OtherComponents);
        m_IsShown = false;
        // Has to come last: the graph is updated at once and may call Show, which needs the links
        // made above.
        SectorGraph.AddSector(this, m_UseOcclusionCulling);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (!IsViewer(other))
        {
            return;
        }

        // Raising the number cancels a close that is still waiting. Entry makes it 1, an exit 2,
        // coming back 3; the routine that holds 2 then does nothing. As the state was Closing and
        // not Closed, nothing is opened or counted twice.
        var before = m_SectorState;
        (m_SectorState, m_SectorExitRoutineID) = (SectorState.Opened, m_SectorExitRoutineID + 1);
        if (before == SectorState.Closed)
        {
            // The doorways are told first, as EnteringSector walks the graph from this room at
            // once.
            HandleEnteringSector();
            HandleCollisionEntering(other);
            SectorGraph.EnteringSector(this);
        }
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (IsViewer(other) && m_SectorState != SectorState.Closed)
        {
            m_SectorState = SectorState.Closing;
            StartRoutine(CloseUnlessBack(++m_SectorExitRoutineID));
            HandleCollisionLeaving(other);
        }
    }

    protected override void OnDestroy()
    {
        // FindNode accepts a room that is no longer alive only while this is set; without its
        // node, RemoveSector would do nothing.
        IsBeingRemoved = true;
        SectorGraph.RemoveSector(this);
        // Comes after the graph has shown what the other rooms need, so that a renderer they share
        // is not switched off in between, and before the links are given up.
        ReturnReferences();
        foreach (var holder in m_MeshRenderers)
        {
            Unlink(holder.m_LinkedSharedMeshRenderers);
            Unlink(holder.m_LinkedExclusiveMeshRenderers);
        }

        Remove(m_Lights);
        Remove(m_AudioSources);
        Remove(m_Animations);
        Remove(m_Scripts);
        Remove(m_OtherComponents);
        IsBeingRemoved = false;
    }

    /// <summary>
    /// Makes one holder for each value of LOD. Callers index by the value itself, so the values
    /// have to run from 0 without gaps.
    /// </summary>
    private static T[] Slots<T>()
        where T : new() => [.. Enum.GetValues<LOD>().Select(_ => new T())];

    private static void Count(List<SharedRenderer> linked, bool isOn)
    {
        foreach (var shared in linked)
        {
            // A renderer may be destroyed before the room; switching it would then touch a dead
            // object.
            if (!shared.GetObject.IsAlive())
            {
                continue;
            }

            if (isOn)
            {
                shared.AddRefCount();
            }
            else
            {
                shared.RemRefCount();
            }
        }
    }

    private static void Start(IEnumerable<ObjectHolder> holders)
    {
        var all = holders.ToList();
        // Runs through the whole list before anything is linked, so no slot is switched off after
        // another has been linked.
        all.ForEach(holder => holder.SwitchOwn(false));
        all.ForEach(holder => holder.Link());
    }

    private static void Remove(IEnumerable<ObjectHolder> holders)
    {
        foreach (var holder in holders)
        {
            holder.Unlink();
        }
    }

    private static void Unlink(List<SharedRenderer> linked)
    {
        foreach (var shared in linked)
        {
            // Owners went up once per listing, so a renderer listed by two rooms goes from 2 to 1
            // and stays known; only the last one to go removes the wrapper.
            if (--shared.Owners == 0)
            {
                SharedRendererManager.RemoveSharedRenderer(shared);
            }
        }
    }

    /// <summary>
    /// Shifts before it masks: layer 3 gives 1 &lt;&lt; 3 = 8, and the collider counts if that bit
    /// is set in the mask.
    /// </summary>
    private bool IsViewer(Collider other) => ((int)m_LayerMask & 1 << other.SceneObject.Layer) != 0;

    private IEnumerable<Wait> CloseUnlessBack(int id)
    {
        yield return Wait.NextFrame;
        // The state alone is not enough. If the viewer leaves, returns and leaves again within the
        // wait, it is Closing once more, but only the routine of the last exit has the current
        // number.
        if (m_SectorState == SectorState.Closing && m_SectorExitRoutineID == id)
        {
            HandleLeavingSector();
            SectorGraph.LeavingSector(this);
            m_SectorState = SectorState.Closed;
        }
    }

    private void StartMeshRenderers(MeshRendererHolder holder)
    {
        Each(holder.m_MeshRenderers, renderer => renderer.Enabled = false);
        Each(holder.m_SharedMeshRenderers, renderer => holder.m_LinkedSharedMeshRenderers.Add(Link(renderer)));
        Each(holder.m_ExclusiveMeshRenderers, renderer => holder.m_LinkedExclusiveMeshRenderers.Add(Link(renderer)));

        void Each(List<Renderer> renderers, Action<Renderer> handle)
        {
            foreach (var renderer in renderers)
            {
                // A missing entry is logged and left out, so the linked lists hold only renderers
                // that were alive at the start.
                if (renderer.IsAlive())
                {
                    handle(renderer);
                }
                else
                {
                    Application.Log.Error(MissingRenderer, this);
                }
            }
        }

        static SharedRenderer Link(Renderer renderer)
        {
            var shared = SharedRendererManager.GetSharedRendererFor(renderer);
            shared.Owners++;
            // Another room may be showing it already. With a count of 1 it stays on here, where
            // plain switching off would hide it from that room.
            renderer.Enabled = shared.IsOn;
            return shared;
        }
    }

    /// <summary>
    /// Works on two slots, the one for every level and the one for the given level. Own renderers
    /// are set directly, shared ones through their counts, so switching off needs the same levels
    /// as switching on.
    /// </summary>
    private void Switch(LOD graphic, LOD effect, bool isOn)
    {
        foreach (var lod in (ReadOnlySpan<LOD>)[LOD.Always, graphic])
        {
            var holder = m_MeshRenderers[(int)lod];
            foreach (var renderer in holder.m_MeshRenderers)
            {
                if (renderer.IsAlive())
                {
                    renderer.Enabled = isOn;
                }
            }

            Count(holder.m_LinkedSharedMeshRenderers, isOn);
        }

        foreach (
            var kind in (ReadOnlySpan<ObjectHolder[]>)
                [m_Lights, m_AudioSources, m_Animations, m_Scripts, m_OtherComponents]
        )
        {
            kind[(int)LOD.Always].Switch(isOn);
            kind[(int)effect].Switch(isOn);
        }
    }

    /// <summary>Other rooms go on counting what this one showed; its own things go as they are.</summary>
    private void ReturnReferences()
    {
        if (m_IsShown)
        {
            foreach (var lod in (ReadOnlySpan<LOD>)[LOD.Always, LODManager.CurrentModelLOD])
            {
                Count(m_MeshRenderers[(int)lod].m_LinkedSharedMeshRenderers, isOn: false);
            }

            foreach (
                var kind in (ReadOnlySpan<ObjectHolder[]>)
                    [m_Lights, m_AudioSources, m_Animations, m_Scripts, m_OtherComponents]
            )
            {
                kind[(int)LOD.Always].Count(isOn: false);
                kind[(int)LODManager.CurrentEffectLOD].Count(isOn: false);
            }

            // Keeps a later Hide from counting down a second time.
            m_IsShown = false;
        }

        // A room that is still closing holds its exclusive counts too, as HandleLeavingSector has
        // not run yet.
        if (m_SectorState != SectorState.Closed)
        {
            HideExclusiveRenderers(LOD.Always);
            HideExclusiveRenderers(LODManager.CurrentModelLOD);
        }
    }
}

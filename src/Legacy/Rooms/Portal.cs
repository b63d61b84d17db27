/*
 * Counts the requests to open a doorway and passes each change on to the sector graph and the
 * occlusion portal. GroupOpen and GroupClose keep a count of their own, which calls Open or Close
 * only at its lowest point. Independently of both counts, a trigger box made in Awake follows the
 * viewer: entering reports to the graph at once, leaving a frame later and only if the viewer has
 * not come back.
 */
using Engine.Async;
using Engine.Content;
using Engine.Physics;
using Engine.Rendering;

namespace Legacy.Rooms;

/// <summary>A doorway. It is open while more have asked for it than have taken that back.</summary>
public sealed class Portal : PortalBase
{
    /// <summary>Whether who stands in it sees both rooms, open or not.</summary>
    [Serialized]
    internal bool m_OpenNeighborSectorsWhenInside;

    [Serialized]
    internal PhysX.LayerMask m_LayerMask = PhysX.LayerMask.PlayerTriggerCollider;

    [Serialized]
    internal List<Sector> m_NeighborSectors = [];

    [Serialized]
    internal bool m_DrawGizmo = true;

    /// <summary>
    /// Serialized, so a portal may start open. It can fall below zero, and then a single Open does
    /// not open it.
    /// </summary>
    [Serialized]
    internal int m_IsOpened;

    /// <summary>
    /// Starts one above the minimum, as if one group were open already: a first GroupClose goes
    /// from 1 to 0 and closes, whereas a first GroupOpen goes to 2 and changes nothing.
    /// </summary>
    private int m_IsOpenedGroup = 1;
    private int m_IsOpenedGroupMin;
    private OcclusionPortal? m_OcclusionPortal;
    private int m_PortalExitRoutineID;
    private Sector.SectorState m_PortalState;

    public event Action<Collider>? OnTriggerEnteredEvent;
    public event Action<Collider>? OnTriggerLeavedEvent;

    public override bool InOpened() => m_IsOpened > 0;

    public override void Open() => Change(1);

    public override void Close() => Change(-1);

    public override void GroupOpen()
    {
        if (m_IsOpenedGroup++ == m_IsOpenedGroupMin)
        {
            Open();
        }
    }

    public override void GroupClose()
    {
        if (--m_IsOpenedGroup == m_IsOpenedGroupMin)
        {
            Close();
        }

        // The minimum follows the count down. If GroupClose comes at 0, both become -1, and the
        // next GroupOpen finds them equal and opens; with a fixed minimum of 0 it would not.
        m_IsOpenedGroupMin = Math.Min(m_IsOpenedGroupMin, m_IsOpenedGroup);
    }

    public void ClearAllConnections() => m_NeighborSectors.Clear();

    public void UpdateOcclusionPortal() => m_OcclusionPortal?.IsOpen = InOpened();

    protected override void Awake()
    {
        m_OcclusionPortal = SceneObject.Get<OcclusionPortal>();
        UpdateOcclusionPortal();
        // The trigger takes the bounds of the mesh; without one it is a unit cube around the
        // object's origin.
        var shape = SceneObject.Get<MeshRenderer>()?.Mesh?.Bounds;
        SceneObject.Add(
            new BoxCollider
            {
                Center = shape?.Center ?? default,
                Size = shape?.Size ?? Vector3.One,
                IsTrigger = true,
            }
        );
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (!IsViewer(other))
        {
            return;
        }

        OnTriggerEnteredEvent?.Invoke(other);
        if (!m_OpenNeighborSectorsWhenInside)
        {
            return;
        }

        // The raised number voids an exit that is still waiting. Coming back while Closing is not
        // reported, because the graph has not yet been told of the leaving.
        var before = m_PortalState;
        (m_PortalState, m_PortalExitRoutineID) = (Sector.SectorState.Opened, m_PortalExitRoutineID + 1);
        if (before == Sector.SectorState.Closed)
        {
            SectorGraph.EnteringPortal(this);
        }
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (!IsViewer(other))
        {
            return;
        }

        OnTriggerLeavedEvent?.Invoke(other);
        if (m_OpenNeighborSectorsWhenInside && m_PortalState != Sector.SectorState.Closed)
        {
            m_PortalState = Sector.SectorState.Closing;
            StartRoutine(CloseUnlessBack(++m_PortalExitRoutineID));
        }
    }

    protected override void OnDestroy() => SectorGraph.LeavingPortal(this);

    /// <summary>
    /// The shift binds before the mask, so layer 3 tests the bit of value 8.
    /// </summary>
    private bool IsViewer(Collider other) => ((int)m_LayerMask & 1 << other.SceneObject.Layer) != 0;

    private void Change(int by)
    {
        m_IsOpened += by;
        // The count is changed first, since InOpened must already give the new answer here.
        SectorGraph.UpdateGraph();
        UpdateOcclusionPortal();
    }

    /// <summary>
    /// An exit that raised the number to 5, followed by an entry and another exit within the frame,
    /// leaves it at 7; the routine holding 5 then does nothing and the one holding 7 closes.
    /// </summary>
    private IEnumerable<Wait> CloseUnlessBack(int id)
    {
        yield return Wait.NextFrame;
        if (m_PortalState == Sector.SectorState.Closing && m_PortalExitRoutineID == id)
        {
            SectorGraph.LeavingPortal(this);
            m_PortalState = Sector.SectorState.Closed;
        }
    }
}

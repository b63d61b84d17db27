/*
 * Holds at most one open request on its portal and decides in each Update whether to keep it. The
 * reasons gather between updates: the render callback notes the valid camera, the portal's trigger
 * events count who is inside, and a shared Jump tells of a sudden camera move. Disabling gives the
 * request back.
 */
using Engine.Content;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Rooms;

/// <summary>Keeps its portal open while a camera sees it, while the viewer stands in it, and when the camera jumps.</summary>
public class PortalOpenCloseBasedOnOCC : Component
{
    /// <summary>
    /// Compared with a squared distance, so a jump is a move of more than 2 units.
    /// </summary>
    private const float JumpSquared = 4;

    /// <summary>The only one that counts.</summary>
    [Serialized]
    internal Camera? m_ValidCamera;

    private Portal m_Portal = null!;
    private bool m_WantToRender;
    private bool m_IsOpened;
    private int m_IsInsidePortal;
    private Vector3 m_PreviousPosition;

    public void Open()
    {
        // The portal counts its requests, so a repeated Open let through here would need just as
        // many Close calls.
        if (!m_IsOpened)
        {
            m_IsOpened = true;
            OpenPortal();
        }
    }

    public void Close()
    {
        if (m_IsOpened)
        {
            m_IsOpened = false;
            ClosePortal();
        }
    }

    protected virtual void OpenPortal() => m_Portal.Open();

    protected virtual void ClosePortal() => m_Portal.Close();

    protected override void Awake()
    {
        m_Portal = SceneObject.Require<Portal>();
        SceneObject.Get<Renderer>()?.WillRender += OnWillRender;
    }

    protected override void OnEnable()
    {
        m_Portal.OnTriggerEnteredEvent += OnEntered;
        m_Portal.OnTriggerLeavedEvent += OnLeft;
    }

    protected override void OnDisable()
    {
        Close();
        // Exits go unheard while this is disabled, so an old count could hold the portal open
        // after it is enabled again.
        m_IsInsidePortal = 0;
        m_Portal.OnTriggerEnteredEvent -= OnEntered;
        m_Portal.OnTriggerLeavedEvent -= OnLeft;
    }

    protected override void Update()
    {
        var jump = Application.Facility<Jump>();
        if (m_ValidCamera.IsAlive() && jump.m_TimeGlobal != Clock.Time)
        {
            jump.m_WantToRenderGlobal =
                Vector3.DistanceSquared(m_ValidCamera.Transform.Position, m_PreviousPosition) > JumpSquared;
            jump.m_TimeGlobal = Clock.Time;
        }

        if (m_WantToRender || m_IsInsidePortal > 0 || jump.m_WantToRenderGlobal)
        {
            Open();
        }
        else
        {
            Close();
        }

        // Sight has to be reported anew before each Update; without a new report this reason to
        // stay open lapses at the next one.
        m_WantToRender = false;
        // Without a living camera the last known position stays.
        m_PreviousPosition = m_ValidCamera.OrNull()?.Transform.Position ?? m_PreviousPosition;
    }

    /// <summary>
    /// The or keeps a hit by the valid camera when another camera renders the same thing
    /// afterwards.
    /// </summary>
    private void OnWillRender(Camera camera) => m_WantToRender |= camera == m_ValidCamera;

    private void OnEntered(Collider other) => m_IsInsidePortal++;

    /// <summary>Whoever leaves may have entered while nobody listened.</summary>
    private void OnLeft(Collider other) => m_IsInsidePortal = Math.Max(0, m_IsInsidePortal - 1);

    /// <summary>The first portal of a frame finds out for all.</summary>
    private sealed class Jump
    {
        public bool m_WantToRenderGlobal;
        /// <summary>
        /// NaN is unequal to every time, so the first comparison succeeds even at time 0.
        /// </summary>
        public float m_TimeGlobal = float.NaN;
    }
}

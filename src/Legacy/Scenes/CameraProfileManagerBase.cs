/*
 * Holds a scene's cameras by role and switches between them. A camera that registers is turned
 * off, unless it is the HUD, and comes on if its role is the wanted one. Activate hands over to
 * Apply, at once or, for the player, after a wait; Apply then switches the cameras and raises
 * OnActiveCameraChanged. The wanted role is kept apart from the activated one, so a role can be
 * asked for before its camera exists. Awake has to run first, as Switch does nothing without the
 * probe's linker.
 */
using Engine.Async;
using Engine.Audio;
using Engine.Content;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Effects;
using Legacy.Settings;

namespace Legacy.Scenes;

/// <summary>
/// The cameras of a scene by their roles, of which one at most is on. A probe that <see cref="Rooms.Sector"/>
/// takes for the viewer goes along with it.
/// </summary>
public class CameraProfileManagerBase : ComponentSingleton<CameraProfileManagerBase>
{
    private const string Line = "-------------------------";

    [Serialized]
    internal SceneObject? m_SpectatorCameraTemplate;

    private Camera? m_PlayerCamera;
    private Camera? m_CutSceneCamera;
    private Camera? m_EnvironmentCamera;
    private Camera? m_HUDCamera;
    private Camera? m_SpectatorCamera;
    private Camera? m_ActiveCamera;
    /// <summary>
    /// The role last applied. It starts as Player although no camera is on yet, which is why the
    /// first call needs a flag of its own.
    /// </summary>
    private CameraType m_ActivatedCameraType = CameraType.Player;
    /// <summary>
    /// The role asked for, whose camera may still be missing; RegisterCameraType activates it when
    /// it arrives.
    /// </summary>
    private CameraType m_WantedCameraType = CameraType.Player;
    private bool m_IsFirstCallToActivateCameras = true;
    private PseudoObjectLinker? m_Linker;
    /// <summary>
    /// Goes up with each activation, so that a waiting ActivatePlayerCamera sees that it has been
    /// overtaken.
    /// </summary>
    private int m_Activations;

    public event Action<CameraType, Camera>? OnCameraRegistered;
    public event Action<CameraType, Camera?>? OnActiveCameraChanged;

    public enum CameraType
    {
        /// <summary>
        /// The roles start at 1, which leaves 0 free to mean that Array.Find found none.
        /// </summary>
        Player = 1,
        CutScene = 2,
        Environment = 3,

        /// <summary>Never switched.</summary>
        HUD = 4,
        Spectator = 5,
    }

    public static Camera? PlayerCamera => Instance?.m_PlayerCamera;
    public static Camera? CutSceneCamera => Instance?.m_CutSceneCamera;
    public static Camera? EnvironmentCamera => Instance?.m_EnvironmentCamera;
    public static Camera? HUDCamera => Instance?.m_HUDCamera;
    public static Camera? ActiveCamera => Instance?.m_ActiveCamera;

    /// <summary>Made from its template when it is first asked for.</summary>
    public static Camera? SpectatorCamera => Instance?.FindSpectatorCamera();

    public static bool IsSmallDisplay => true;
    public static bool IsLowMemoryDevice => false;

    /// <summary>Draws the world no higher than this many pixels, and never larger than the screen.</summary>
    public static void ScalingSetResolution(int inHeight)
    {
        var application = Engine.Application.Current;
        application.Log.Info($"--- ScalingSetResolution: {inHeight}");
        // A height of 720 on a screen of 1440 gives 0.5; 1080 on a screen of 720 would give 1.5
        // and is held at 1.
        application.Rendering.Quality.RenderScale = Math.Min(1, inHeight / application.Device.ScreenSize.Y);
    }

    public void RestoreResolution() => Application.Rendering.Quality.RenderScale = 1;

    public void RegisterCameraType(CameraType inType, Camera inCamera)
    {
        // The first spectator camera stays, and the newcomer is destroyed. One may exist already
        // because FindSpectatorCamera made it.
        if (inType == CameraType.Spectator && m_SpectatorCamera.IsAlive())
        {
            Application.Log.Warning("Spectator Camera Already Exists.");
            inCamera.Destroy();
            return;
        }

        if (inType != CameraType.HUD)
        {
            Switch(inCamera, false);
        }

        Application.Log.Info(
            $"{Line} Registering camera: [{Application.Clock.Time} | {inCamera.Name}] {inType}{Line}",
            this
        );
        // Has to be filled before Activate, which reads the camera from its field.
        Slot(inType) = inCamera;
        HandleCameraScaling(inType);
        OnCameraRegistered?.Invoke(inType, inCamera);
        if (inType == m_WantedCameraType)
        {
            Activate(inType);
        }
    }

    /// <summary>If its camera was on, another takes over until the next of this type is registered.</summary>
    public void UnregisterCameraType(CameraType inType)
    {
        Application.Log.Info($"{Line} Unregistering camera: [{Application.Clock.Time}] {inType}{Line}", this);
        Slot(inType) = null;
        if (inType != m_ActivatedCameraType)
        {
            return;
        }

        CameraType[] others = inType switch
        {
            CameraType.Player or CameraType.Spectator => [CameraType.CutScene, CameraType.Environment],
            CameraType.CutScene => [CameraType.Player, CameraType.Environment],
            CameraType.Environment => [CameraType.Player, CameraType.CutScene],
            _ => [],
        };
        if (Array.Find(others, type => Slot(type).IsAlive()) is var other and not 0)
        {
            Activate(other);
        }

        // Activate leaves the wanted role alone, so it is set here. If the player camera goes and
        // the cutscene camera takes over, the wanted role is still Player, and the next player
        // camera to register comes on.
        m_WantedCameraType = inType;
    }

    /// <summary>
    /// Asking for the role that is already applied only records the wish.
    /// </summary>
    public void ActivateCamera(CameraType inType)
    {
        m_WantedCameraType = inType;
        if (inType != m_ActivatedCameraType)
        {
            Activate(inType);
        }
    }

    /// <summary>
    /// Runs at each registration. Low and medium shaders get a height of 720, the others 1080; the
    /// role makes no difference here.
    /// </summary>
    protected virtual void HandleCameraScaling(CameraType inType) =>
        ScalingSetResolution(
            VideoSettings.Current.m_Shaders.Value is ShaderQuality.Low or ShaderQuality.Medium ? 720 : 1080
        );

    protected override void Awake()
    {
        base.Awake();
        var probe = new SceneObject("SectorSystemCollision");
        probe.SetLayer(PhysX.Layers.SectorSystem, true);
        m_Linker = probe.Add<PseudoObjectLinker>();
        probe.Add(new SphereCollider { Radius = 0.3f, IsTrigger = true });
        // Kinematic and without gravity, so that the probe goes where the linker puts it and
        // physics does not move it.
        probe.Add(new RigidBody { UseGravity = false, IsKinematic = true });
        SceneObject.Scene!.Add(probe);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        m_PlayerCamera = m_CutSceneCamera = m_EnvironmentCamera = m_HUDCamera = m_SpectatorCamera = null;
        // The probe is a scene object of its own and would outlive this component. It may be gone
        // already when the scene is taken down.
        m_Linker.OrNull()?.SceneObject.Destroy();
    }

    /// <summary>
    /// Returns the field itself, so callers can assign through it as well as read. A value outside
    /// the enum throws.
    /// </summary>
    private ref Camera? Slot(CameraType type)
    {
        switch (type)
        {
            case CameraType.Player:
                return ref m_PlayerCamera;
            case CameraType.CutScene:
                return ref m_CutSceneCamera;
            case CameraType.Environment:
                return ref m_EnvironmentCamera;
            case CameraType.HUD:
                return ref m_HUDCamera;
            case CameraType.Spectator:
                return ref m_SpectatorCamera;
            default:
                throw new ArgumentOutOfRangeException(nameof(type));
        }
    }

    private Camera? FindSpectatorCamera()
    {
        // A camera that has died is replaced by a new clone; without a template the field is
        // returned as it is.
        if (!m_SpectatorCamera.IsAlive() && m_SpectatorCameraTemplate is { } template)
        {
            var spectator = template.Clone();
            SceneObject.Scene!.Add(spectator);
            m_SpectatorCamera = spectator.GetInChildren<Camera>(includeInactive: true);
        }

        return m_SpectatorCamera;
    }

    /// <summary>
    /// Other roles are applied at once. The player waits, and without a player camera nothing is
    /// switched until one registers.
    /// </summary>
    private void Activate(CameraType type)
    {
        Application.Log.Info($"{Line} Activating camera: [{Application.Clock.Time}] {type}{Line}", this);
        m_Activations++;
        if (type != CameraType.Player)
        {
            Apply(type);
        }
        else if (m_PlayerCamera is { } camera)
        {
            StartRoutine(ActivatePlayerCamera(camera, type));
        }
    }

    /// <summary>Waits until the player has been put into the level, unless another camera is wanted by then.</summary>
    private IEnumerable<Wait> ActivatePlayerCamera(Camera camera, CameraType type)
    {
        var activation = m_Activations;
        // Within 1 of the origin on both X and Z counts as not yet placed; height is ignored. A
        // camera at (0.5, 40, 0.2) goes on waiting, one at (3, 0, 0) does not.
        while (
            camera.IsAlive()
            && activation == m_Activations
            && Math.Abs(camera.Transform.Position.X) < 1
            && Math.Abs(camera.Transform.Position.Z) < 1
        )
        {
            yield return Wait.NextFrame;
        }

        if (camera.IsAlive() && activation == m_Activations)
        {
            Apply(type);
        }
    }

    private void Apply(CameraType type)
    {
        var before = m_ActivatedCameraType;
        Switch(m_PlayerCamera, type == CameraType.Player);
        Switch(m_CutSceneCamera, type == CameraType.CutScene);
        Switch(m_EnvironmentCamera, type == CameraType.Environment);
        // Also makes the spectator camera from its template, if there is none yet, and switches it
        // off when another role is applied.
        Switch(FindSpectatorCamera(), type == CameraType.Spectator);
        m_ActivatedCameraType = type;
        // The first call reports even Player, which equals the starting value and would otherwise
        // pass as no change.
        if (type != before || m_IsFirstCallToActivateCameras)
        {
            OnActiveCameraChanged?.Invoke(type, m_ActiveCamera);
        }

        m_IsFirstCallToActivateCameras = false;
    }

    private void Switch(Camera? camera, bool isOn)
    {
        // An empty or dead slot is passed over, so Apply can go through the roles without checking
        // them.
        if (!camera.IsAlive() || !m_Linker.IsAlive())
        {
            return;
        }

        camera.Enabled = isOn;
        camera.SceneObject.Get<AudioListener>()?.Enabled = isOn;
        foreach (var child in camera.SceneObject.Children)
        {
            child.IsActive = isOn;
        }

        if (isOn)
        {
            // The probe moves to the camera that comes on, so the rooms' triggers follow the view
            // and not the player's body.
            m_Linker.Transform.Position = camera.Transform.Position;
            m_Linker.LinkToObject(camera.Transform);
            m_ActiveCamera = camera;
        }
    }
}

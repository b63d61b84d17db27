using Engine.Async;
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Scenes;
using Legacy.Schema;

namespace Legacy.Online;

/// <summary>Covers the loads of the network's scenes with a picture of what comes, and fades when it has come.</summary>
public sealed class LoadingScreen : GlobalEventListener, ILoadingScreen
{
    private const string Pictures = "textures/ui/menus/lobby/map_";
    private const float SecondsToFade = 0.5f;

    [Serialized]
    internal SceneObject m_RootSceneObject = null!;

    [Serialized]
    internal SceneObject m_Camera = null!;

    /// <summary>Its object also has the image that shows the level.</summary>
    [Serialized]
    internal CanvasGroup m_CanvasGroup = null!;

    [Serialized]
    internal ParticleSystem? m_ParticleSystem;

    /// <summary>Raised by a load's begin and end. A picture that comes after that is dropped.</summary>
    private int m_Loads;

    /// <summary>Raised by all that happens to a screen; what began under an older one no longer ends it.</summary>
    private static int m_RoutineID
    {
        get => Shared.Current.RoutineID;
        set => Shared.Current.RoutineID = value;
    }

    private static SceneObject? m_CameraInternal
    {
        get => Shared.Current.Camera;
        set => Shared.Current.Camera = value;
    }

    /// <summary>Makes popups visible where nothing else has a camera.</summary>
    public static void ActivateCamera()
    {
        if (m_CameraInternal is { } camera)
        {
            m_RoutineID++;
            camera.IsActive = true;
        }
    }

    public override void SceneLoadLocalBegin(string inMap)
    {
        base.SceneLoadLocalBegin(inMap);
        if (inMap != nameof(LevelLoaderData.Levels.Lobby3))
        {
            StartRoutine(SetCanvasImage(inMap, ++m_Loads));
        }
    }

    public override void SceneLoadLocalDone(string inMap)
    {
        base.SceneLoadLocalDone(inMap);
        m_Loads++;
        Show(false);
    }

    protected override void Awake()
    {
        m_CameraInternal = m_Camera;
        m_Camera.IsActive = false;
        m_RootSceneObject.IsActive = false;
        Show(false);
    }

    protected override void OnDestroy() => m_CameraInternal = null;

    private void Show(bool isShown)
    {
        m_RoutineID++;
        if (isShown)
        {
            m_CanvasGroup.Alpha = 1;
            m_RootSceneObject.IsActive = true;
            m_CameraInternal?.IsActive = true;
            return;
        }

        StartRoutine(Fadeout(SecondsToFade, m_RoutineID));
        m_ParticleSystem?.Stop();
        m_ParticleSystem?.Clear();
    }

    private IEnumerable<Wait> Fadeout(float duration, int routine)
    {
        var time = new TimedObjectNotCompensate(duration);
        while (Clock.Time < time && routine == m_RoutineID)
        {
            m_CanvasGroup.Alpha = 1 - time.Normalized01;
            yield return Wait.NextFrame;
        }

        if (routine == m_RoutineID)
        {
            m_CameraInternal?.IsActive = false;
            m_RootSceneObject.IsActive = false;
        }
    }

    /// <summary>A scene that stands before its picture has come is not covered, or it would stay so for ever.</summary>
    private IEnumerable<Wait> SetCanvasImage(string map, int load)
    {
        if (ServerSettingsData.MapRotationNames.Exists(one => one.MapName == map))
        {
            var picture = Resources.Current.LoadAsync<Sprite>(Pictures + map);
            yield return Wait.For(picture);
            if (load != m_Loads)
            {
                yield break;
            }

            if (picture.Result is { } sprite)
            {
                m_CanvasGroup.SceneObject.Require<Image>().Sprite = sprite;
            }
        }

        Show(true);
    }

    private sealed class Shared
    {
        public int RoutineID;
        public SceneObject? Camera;

        public static Shared Current => Engine.Application.Current.Facility<Shared>();
    }
}

using Engine.Async;
using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;

namespace Legacy.Scenes;

/// <summary>Covers the screen with one colour that comes and goes. It is off while nothing covers the screen.</summary>
public sealed class ScreenFader : Component
{
    private const int TopOrder = 30_000;

    /// <summary>Colours that differ by less are the same.</summary>
    private const float SameSquared = 1e-10f;

    /// <summary>Less is further in front.</summary>
    [Serialized]
    internal int m_FadeGUIDepth;

    /// <summary>Where a fade that starts with the scene begins.</summary>
    [Serialized]
    internal Color m_StartingColor;

    [Serialized]
    internal Color m_TargetColor = Color.Black;

    /// <summary>In seconds.</summary>
    [Serialized]
    internal float m_FadeDuration = 2;

    /// <summary>Whether it fades as soon as the scene starts.</summary>
    [Serialized]
    internal bool m_AutoStart;

    private Color m_CurrentScreenOverlayColor = new(0.5f, 0.3f, 0.2f, 0);
    private Vector4 m_DeltaColor;
    private Canvas _canvas = null!;
    private Image _overlay = null!;

    public static Color GetActualColor => Current.m_CurrentScreenOverlayColor;
    public static Color GetTargetColor => Current.m_TargetColor;

    /// <summary>Made when it is first needed, in the active scene, and gone with that.</summary>
    private static ScreenFader Current
    {
        get
        {
            var application = Engine.Application.Current;
            var holder = application.Facility<Holder>();
            return holder.Fader.IsAlive() ? holder.Fader : application.Scenes.Create("!ScreenFader").Add<ScreenFader>();
        }
    }

    private float MissingSquared =>
        Vector4.DistanceSquared(m_TargetColor.ToVector(), m_CurrentScreenOverlayColor.ToVector());

    /// <summary>Uncovers the screen.</summary>
    public static void FadeIn(float inTime)
    {
        var fader = Current;
        fader.StartFade(fader.m_CurrentScreenOverlayColor with { A = 0 }, inTime);
    }

    public static void FadeToBlack(float inTime) => FadeOutToColor(Color.Black, inTime);

    public static void FadeToWhite(float inTime) => FadeOutToColor(Color.White, inTime);

    /// <summary>Goes on from the colour that a running fade has reached.</summary>
    public static void FadeOutToColor(Color inColor, float inTime)
    {
        var fader = Current;
        if (fader.MissingSquared >= SameSquared)
        {
            fader.StartFade(inColor, inTime);
        }
        else
        {
            fader.StartFadeFrom(inColor with { A = 0 }, inColor, inTime);
        }
    }

    /// <summary>Without time, the colour is there at once.</summary>
    public void StartFade(Color inTargetColor, float inTime)
    {
        Enabled = true;
        (m_TargetColor, m_FadeDuration) = (inTargetColor, inTime);
        if (inTime > 0)
        {
            m_DeltaColor = (inTargetColor.ToVector() - m_CurrentScreenOverlayColor.ToVector()) / inTime;
        }
        else
        {
            SetScreenOverlayColor(inTargetColor);
        }
    }

    public void StartFadeFrom(Color inFromColor, Color inTargetColor, float inTime)
    {
        SetScreenOverlayColor(inFromColor);
        StartFade(inTargetColor, inTime);
    }

    public void SetScreenOverlayColor(Color newScreenOverlayColor) =>
        _overlay.Color = m_CurrentScreenOverlayColor = newScreenOverlayColor;

    protected override void Awake()
    {
        _canvas = Canvas.Create("Overlay", TopOrder - m_FadeGUIDepth);
        _overlay = _canvas.SceneObject.AddChild(new SceneObject("Color", new RectTransform().Fill())).Add<Image>();
        (_overlay.Color, _overlay.RaycastTarget) = (Color.Clear, false);
        SceneObject.AddChild(_canvas.SceneObject);
        m_CurrentScreenOverlayColor = m_TargetColor;
        if (m_AutoStart)
        {
            SetScreenOverlayColor(m_StartingColor);
        }

        Application.Facility<Holder>().Fader = this;
    }

    protected override void Start()
    {
        if (m_AutoStart)
        {
            StartRoutine(FadeWithScene());
        }
    }

    protected override void OnEnable() => _canvas.Enabled = true;

    protected override void OnDisable() => _canvas.Enabled = false;

    protected override void Update()
    {
        if (m_CurrentScreenOverlayColor != m_TargetColor)
        {
            var step = m_DeltaColor * Clock.DeltaTime;

            // All channels arrive together. Two colours may be equally opaque, so the opacity alone would not do.
            if (MissingSquared <= Math.Max(step.LengthSquared(), SameSquared))
            {
                SetScreenOverlayColor(m_TargetColor);
                m_DeltaColor = default;
            }
            else
            {
                SetScreenOverlayColor(Color.From(m_CurrentScreenOverlayColor.ToVector() + step));
            }
        }

        Enabled = m_CurrentScreenOverlayColor.A > 0;
    }

    private IEnumerable<Wait> FadeWithScene()
    {
        var (target, duration) = (m_TargetColor, m_FadeDuration);
        yield return Wait.Frames(5);
        StartFadeFrom(m_StartingColor, target, duration);
    }

    private sealed class Holder
    {
        public ScreenFader? Fader;
    }
}

using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Lighting;

/// <summary>Tells somebody when the renderer beside it is about to be seen.</summary>
public abstract class OnWillRenderRedirector : Component
{
    private Renderer m_Renderer = null!;

    /// <summary>The one that is about to draw.</summary>
    protected Camera? CurrentCamera { get; private set; }

    public void Enable() => Enabled = true;

    public void Disable() => Enabled = false;

    protected abstract bool IsCurrentCameraValid();

    protected abstract void FireEvent(Bounds inBounds);

    protected override void Awake() => m_Renderer = SceneObject.Require<Renderer>();

    protected override void OnEnable() => m_Renderer.WillRender += OnWillRender;

    protected override void OnDisable() => m_Renderer.WillRender -= OnWillRender;

    private void OnWillRender(Camera camera)
    {
        CurrentCamera = camera;
        if (IsCurrentCameraValid())
        {
            FireEvent(m_Renderer.Bounds);
        }
    }
}

using Engine.Scenes;

namespace Engine.Ui;

/// <summary>A component of a rectangle, which tells the canvas when it changes.</summary>
public abstract class UiComponent : Component
{
    public RectTransform RectTransform => SceneObject.RectTransform;

    internal bool IsOnShow =>
        !IsBelow(static above =>
            above is CanvasGroup { Enabled: true, BlocksRaycasts: false } or Canvas { Enabled: false }
        );

    protected UserInterface Ui => Application.Ui;

    /// <summary>Its looks have changed.</summary>
    public virtual void Repaint()
    {
        if (IsAwake)
        {
            Ui.MarkChanged();
        }
    }

    /// <summary>The size that it asks for, or the way it places its children, has changed.</summary>
    public void Relayout()
    {
        if (IsAwake)
        {
            RectTransform.InvalidateLayout();
        }
    }

    protected void SetLook<T>(ref T field, T value)
    {
        if (Replace(ref field, value))
        {
            Repaint();
        }
    }

    protected void SetLayout<T>(ref T field, T value)
    {
        if (Replace(ref field, value))
        {
            Relayout();
            Repaint();
        }
    }

    /// <summary>False if the field had that value already.</summary>
    protected static bool Replace<T>(ref T field, T value)
    {
        var differs = !EqualityComparer<T>.Default.Equals(field, value);
        field = value;
        return differs;
    }

    protected override void OnEnable() => OnSwitched();

    protected override void OnDisable() => OnSwitched();

    private protected bool IsBelow(Func<Component, bool> matches)
    {
        for (var above = SceneObject; above is not null; above = above.Parent)
        {
            foreach (var component in above.Components)
            {
                if (matches(component))
                {
                    return true;
                }
            }
        }

        return false;
    }

    private void OnSwitched()
    {
        Repaint();
        if (this is ILayoutElement or ILayoutController)
        {
            Relayout();
        }
    }
}

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>A blueprint with the view that its assets are loaded for.</summary>
public readonly record struct ViewContextAware<T>(ViewContext ViewContext, T Child)
    where T : struct
{
    public override int GetHashCode() => ((int)ViewContext * 397) ^ Child.GetHashCode();

    public override string ToString() => $"ViewContext: {ViewContext}, Child: {Child}";
}

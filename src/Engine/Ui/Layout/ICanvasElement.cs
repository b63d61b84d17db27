using Engine.Scenes;

namespace Engine.Ui;

public enum CanvasStage
{
    PreLayout,
    Layout,
    PostLayout,
}

/// <summary>Has work to do once before the next picture; see <see cref="RebuildQueue"/>.</summary>
public interface ICanvasElement
{
    Transform Transform { get; }
    bool IsDestroyed { get; }

    void Rebuild(CanvasStage stage);
}

using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>A pooled component that gives itself back.</summary>
public interface IAutoReleaser<T>
    where T : Component
{
    TemplateInstancePool<T>.Releaser Releaser { get; set; }
}

using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Fills template pools when it is injected, so that nothing has to be instantiated in the heat of play.</summary>
public sealed class PreWarmTemplatePools : Component
{
    [Serialized]
    internal Entry[] _entries = [];

    /// <summary>Leaves at least so many instances free in the pool.</summary>
    public static void PrewarmPool<T>(TemplateInstancePool<T> pool, int quantityToWarm)
        where T : Component =>
        DisposeAndClear(Enumerable.Range(0, quantityToWarm).Select(_ => pool.Acquire()).ToList());

    public static void DisposeAndClear<T>(List<T> releasers)
        where T : IDisposable
    {
        releasers.ForEach(static releaser => releaser.Dispose());
        releasers.Clear();
    }

    [Inject]
    private void Inject(ObjectPoolRoot root)
    {
        foreach (var (template, count) in _entries)
        {
            if (template.Get<NetworkObject>() is { } networked)
            {
                PrewarmPool(root.GetPool(networked, inject: true), count);
            }
            else
            {
                PrewarmPool(
                    root.GetPool(template.Transform, inject: template.Get<SmartInjectionRoot>() is not null),
                    count
                );
            }
        }
    }

    public readonly record struct Entry([field: Serialized] SceneObject Template, [field: Serialized] int NumInstances);
}

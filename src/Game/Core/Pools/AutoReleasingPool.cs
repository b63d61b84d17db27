/*
 * Wraps a template pool so that each acquired instance holds the releaser that returns it.
 * Everything else passes straight to the inner pool, which is disposed along with this one.
 */
using System.Text;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>A pool of instances that are given their own releaser.</summary>
public sealed class AutoReleasingPool<T>(TemplateInstancePool<T> childPool)
    : IObjectPool<TemplateInstancePool<T>.Releaser>
    where T : Component, IAutoReleaser<T>
{
    public TemplateInstancePool<T>.Releaser Acquire()
    {
        var releaser = childPool.Acquire();
        // Set on each acquire, before the caller sees the instance.
        releaser.Instance.Releaser = releaser;
        return releaser;
    }

    public void Release(TemplateInstancePool<T>.Releaser releaser) => childPool.Release(releaser);

    public void Dispose() => childPool.Dispose();

    public void WriteDebugInfo(StringBuilder text) => childPool.WriteDebugInfo(text);
}

/*
 * Registers the developer watermark from its template and resolves it once the container is built.
 */
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class BootstrapScope
{
    [Serialized]
    internal DeveloperWatermark _developerWatermarkTemplate = null!;

    partial void RegisterWatermark(ScopeBuilder builder)
    {
        // Without a parent, unlike the camera and the audio source.
        builder.RegisterTemplate(_developerWatermarkTemplate, parent: null);
        builder.RegisterBuildCallback((Scope scope) => scope.Resolve<DeveloperWatermark>());
    }
}

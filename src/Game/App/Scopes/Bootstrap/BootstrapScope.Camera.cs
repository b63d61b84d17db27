/*
 * Registers the main camera from its template, under this scope's transform, and resolves it as
 * soon as the container is built.
 */
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class BootstrapScope
{
    [Serialized]
    internal CameraManager _mainCameraTemplate = null!;

    partial void RegisterMainCamera(ScopeBuilder builder)
    {
        builder.RegisterTemplate(_mainCameraTemplate, Transform);
        builder.RegisterBuildCallback(scope => scope.Resolve<CameraManager>());
    }
}

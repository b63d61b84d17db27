using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Showcase;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The living bank behind the menus.</summary>
public sealed class MenuBackdrop(GlobalAssetReferences references, LoadingFacade loadingFacade, Scope scope)
    : IDisposable
{
    private readonly LoadingFacade.Handle _handle = loadingFacade.GetLoadHandle(references.MenuBackdrop);
    private BankTour _template = null!;

    /// <summary>The bank itself. It is null until <see cref="Show"/> has made it.</summary>
    public BankTour Tour { get; private set; } = null!;

    public async Task Load(TaskProgress progress) =>
        _template = await progress.AddDependency<BankTour>("LOAD_BACKDROP", _handle.LoadAssetAsync);

    /// <summary>Apart from loading, since every frame costs more once there is a scene to draw.</summary>
    public void Show() => Tour = scope.Instantiate(_template);

    public void Dispose() => _handle.Dispose();
}

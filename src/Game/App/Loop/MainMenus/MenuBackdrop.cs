using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Showcase;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The living bank behind the menus, which begin without it, over a still picture.</summary>
public sealed class MenuBackdrop(GlobalAssetReferences references, LoadingFacade loadingFacade, Scope scope)
    : IDisposable
{
    private readonly LoadingFacade.Handle _handle = loadingFacade.GetLoadHandle(references.MenuBackdrop);

    /// <summary>The bank itself, once it is there.</summary>
    public BankTour? Tour { get; private set; }

    public async Task Show()
    {
        var template = await _handle.LoadAssetAsync<BankTour>(scope.Ending);
        Tour = scope.Instantiate(template);
    }

    public void Dispose() => _handle.Dispose();
}

/*
 * Shows a character's portrait by handing his short id to a loading presenter, which finds and
 * loads his CharacterRenderAssets and passes the pending task to _iconPresenter. The binding it
 * returns is the only one, so disposing of that ends the whole chain.
 */
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows the portrait of the character with a short id, once his looks have loaded.</summary>
public sealed class CharacterPresenter : ComponentPresenter<ShortId>
{
    [AutoGet]
    internal CharacterIconAsyncPresenter _iconPresenter = null!;

    [Inject]
    private Scope _scope = null!;

    private ShortIdLoadingPresenter<CharacterRenderAssets>? _iconLoadingPresenter;

    public override IEnumerable<IDisposable> BindInternal(ShortId model)
    {
        // Built at the first bind, when the scope and the icon presenter are there to be used, and
        // reused by later binds.
        _iconLoadingPresenter ??= new(_scope.Resolve<AssetLookup>(), _scope.Resolve<LoadingFacade>(), _iconPresenter);
        return [_iconLoadingPresenter.Bind(model)];
    }
}

public sealed class CharacterIconAsyncPresenter : AsyncPresenter<CharacterRenderAssets, CharacterIconPresenter>;

public sealed class CharacterIconPresenter : IconPresenter<CharacterRenderAssets>;

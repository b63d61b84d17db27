/*
 * Fills an icon, a name and a description from the ability in a character's assets. Binding starts
 * an asynchronous load and hands back a disposable that cancels it, so a late result cannot
 * overwrite a newer binding.
 */
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>What only this heister can do.</summary>
public sealed class CharacterAbilityPresenter : ComponentPresenter<ShortId>
{
    [Serialized]
    internal Image _icon = null!;

    [Serialized]
    internal LocaliseText _nameText = null!;

    [Serialized]
    internal LocaliseText _descriptionText = null!;

    [Inject]
    private AssetCache _assets = null!;

    public override IEnumerable<IDisposable> BindInternal(ShortId model)
    {
        yield return TaskUtils.CancelOnDispose(out var cancellation);
        Show(model, cancellation).Forget();
    }

    private async Task Show(ShortId heister, CancellationToken cancellation)
    {
        var assets = await _assets.LazyLoadAssetAsync<CharacterAssets>(heister);
        // The load itself takes no token, so cancellation is checked once it returns. A character
        // without an ability leaves the widgets unchanged.
        if (cancellation.IsCancellationRequested || assets.AbilityConfig is not { } ability)
        {
            return;
        }

        _icon.Sprite = ability.LoadoutIcon;
        _nameText.SetLocalisationKey(ability.Name);
        // The description key is derived from the name: an ability named X uses X_DESCRIPTION.
        _descriptionText.SetLocalisationKey($"{ability.Name}_DESCRIPTION");
    }
}

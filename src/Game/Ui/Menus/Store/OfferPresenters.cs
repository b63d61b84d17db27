/*
 * Three small presenters that each turn an InventoryConfig into one line of store text: its kind,
 * the saving of a bundle, and the time an offer ends. Each hides its own text or chip when the
 * config gives it nothing to say, so they can be bound to configs of other types.
 */
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Purchases;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Says what kind of thing somebody could buy or has earned. Sets, safes and money say so by their names.</summary>
public sealed class ItemKindPresenter : ComponentPresenter<InventoryConfig>
{
    [AutoGet]
    internal LocaliseText _text = null!;

    public override IEnumerable<IDisposable> BindInternal(InventoryConfig model)
    {
        // The first two cases take the ending of the key from the category's own name, so a new or
        // renamed category needs a matching STORE_KIND_ entry in the localisation.
        var kind = model switch
        {
            CosmeticInventoryConfig look => $"{look.CosmeticCategory}",
            FirearmInventoryConfig firearm => $"{firearm.Category}",
            BodyArmourInventoryConfig => "Armour",
            AbilityInventoryConfig => "Throwable",
            CharacterInventoryConfig => "Heister",
            _ => null,
        };
        _text.SceneObject.IsActive = kind is not null;
        _text.SetLocalisationKey($"STORE_KIND_{kind}");
        return [];
    }
}

/// <summary>Says by how much a set is cheaper than its parts.</summary>
public sealed class SavingPresenter : ComponentPresenter<InventoryConfig>
{
    [Serialized]
    internal Chip _chip = null!;

    [Inject]
    private PurchaseManager _purchaseManager = null!;

    public override IEnumerable<IDisposable> BindInternal(InventoryConfig model)
    {
        // Configs that are not bundles count as a saving of 0, which hides the chip.
        var saving = model is BundleInventoryConfig set ? _purchaseManager.GetSaving(set) : 0;
        _chip.SceneObject.IsActive = saving > 0;
        _chip.Label.SetLocaliser("STORE_SAVING".LocaliseFormat(saving));
        return [];
    }
}

/// <summary>Says until when an offer stands and when it returns. One that stands for years has nothing to say.</summary>
public sealed class OfferTimePresenter : ComponentPresenter<InventoryConfig>
{
    private static readonly TimeSpan Soon = TimeSpan.FromDays(365);

    [AutoGet]
    internal LocaliseText _text = null!;

    [Inject]
    private PurchaseManager _purchaseManager = null!;

    [Inject]
    private PlayFabTimeFacade _time = null!;

    public override IEnumerable<IDisposable> BindInternal(InventoryConfig model)
    {
        // Hidden first, because a config that is no bundle, has no timing windows or is not in a
        // store never reaches Show.
        _text.SceneObject.IsActive = false;
        if (
            model is BundleInventoryConfig { Timing: [_, ..] windows }
            && _purchaseManager.TryGetStoreInventoryInstance(model.Id, out var entry)
        )
        {
            yield return entry.EndTime.Subscribe(end => Show(windows, end));
        }
    }

    private void Show(List<BundleInventoryConfigTiming> windows, DateTime end)
    {
        // An end 10 days ahead is shown; one that has passed or lies 400 days ahead is not.
        _text.SceneObject.IsActive = end > _time.CurrentTime.Value && end - _time.CurrentTime.Value < Soon;
        // Finds the earliest window that starts after this end: with starts on days 1, 20 and 40
        // and an end on day 8, it is day 20. If none is later, DefaultIfEmpty supplies the default
        // DateTime, so Min does not throw and the text names no return.
        var next = windows.Select(window => window.StartDateTime).Where(start => start > end).DefaultIfEmpty().Min();
        _text.SetLocaliser(
            next == default ? "STORE_UNTIL_ONCE".LocaliseFormat(end) : "STORE_UNTIL".LocaliseFormat(end, next)
        );
    }
}

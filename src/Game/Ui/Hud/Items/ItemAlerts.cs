/*
 * Turns news of items into a text and a sound. Announce puts the object into the locator for
 * IItemAlerts, through which its Show methods are reached. What is taken goes to the alert view
 * and what is secured to the notification view, and each method then names a sound for Play to
 * look up.
 */
using Engine.Audio;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Lets the player read and hear what he has taken and secured.</summary>
public sealed class ItemAlerts : Component, IItemAlerts
{
    [Serialized]
    internal NotificationView _notificationView = null!;

    [Serialized]
    internal AlertView _alertView = null!;

    [Serialized]
    internal SoundBankAsset _sounds = null!;

    [Serialized]
    internal AudioSource _audioSource = null!;

    public void ShowLootTaken(LootItemType type, LootItemInfo info, int quantity)
    {
        _alertView.CreateItemLootedAlert(info.Name, quantity, passedBetweenPlayers: false);
        // The tiara shares the sound of the jewels, and whatever is not listed sounds like a bag.
        Play(
            type switch
            {
                LootItemType.Cash => "TakeCash",
                LootItemType.Gold => "TakeGold",
                LootItemType.Jewelery or LootItemType.Tiara => "TakeJewels",
                _ => "BagPickUp",
            }
        );
    }

    public void ShowItemTaken(ObjectiveItemInfo info, int quantity, bool passedBetweenPlayers)
    {
        _alertView.CreateItemLootedAlert(info.Name, quantity, passedBetweenPlayers);
        Play("TakeItem");
    }

    public void ShowBonusLoot(int cashValue)
    {
        _alertView.CreateBonusLootItemAlert(cashValue);
        Play("TakeJewels");
    }

    public void ShowLootSecured(LootItemInfo info, int quantity)
    {
        // The value is told in thousands: 3 pieces at 50 each come to 150.
        _notificationView.CreateLootSecuredNotification(info.Name, quantity * info.CashValueInThousands);
        Play("LootSecured");
    }

    [Inject]
    private void Announce(Locator<IItemAlerts> locator) => locator.SetInstance(this);

    private void Play(string name)
    {
        // A name that is not in the bank, or a sound without a clip to pick, is passed over in
        // silence; the text has been shown by then.
        if (_sounds.TryFind(name, out var sound) && sound.RuntimeSoundConfig.TryGetRandomVariation(out var clip))
        {
            _audioSource.PlayOneShot(clip);
        }
    }
}

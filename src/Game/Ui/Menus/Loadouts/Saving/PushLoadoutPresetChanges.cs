/*
 * Turns edits of any preset into analytics events, a crew update and a delayed save. Every watched
 * slot ends in OnChanged, which marks the presets unsaved and feeds one subject. Two subscriptions
 * on that subject run at different speeds: a short one over frames for the crew, and one of two
 * seconds for saving. Disposal ends the subscriptions and then does by hand whatever was still
 * waiting.
 */
using System.Reactive;
using System.Reactive.Disposables;
using System.Reactive.Linq;
using System.Reactive.Subjects;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>
/// Watches the presets while the menus are open: reports each change and shows it to the crew at once, and saves them when
/// the player has paused, or leaves.
/// </summary>
public sealed class PushLoadoutPresetChanges : IDisposable
{
    /// <summary>
    /// Each further change restarts this wait: changes at 0 and 1.5 seconds lead to a single save
    /// at about 3.5 seconds.
    /// </summary>
    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(2);

    private readonly LoadoutPresetsModel _presets;
    private readonly PartyFacade _partyFacade;
    private readonly AnalyticsFacade _analyticsFacade;
    private readonly IPushGlobalEntityObjectModels _saves;
    private readonly Subject<Unit> _changes = new();
    private readonly CompositeDisposable _compositeDisposable = [];
    /// <summary>
    /// True from a change until the next save starts; it tells Dispose whether a save is still
    /// owed.
    /// </summary>
    private bool _isUnsaved;

    public PushLoadoutPresetChanges(
        GlobalModel globalModel,
        PartyFacade partyFacade,
        AnalyticsFacade analyticsFacade,
        IPushGlobalEntityObjectModels saves
    )
    {
        _presets = globalModel.LoadoutPresetsModel;
        (_partyFacade, _analyticsFacade, _saves) = (partyFacade, analyticsFacade, saves);
        // One action can raise several changes, as a new firearm also clears its attachments.
        // Debouncing over frames lets the crew get the settled result rather than the steps
        // between.
        _compositeDisposable.Add(_changes.DebounceFrames().Subscribe(_ => Show()));
        _compositeDisposable.Add(_changes.Debounce(Pause).Subscribe(_ => Save()));
        // The first value is the index already equipped, not a choice by the player, so it is
        // skipped. Switching presets sends no slot delta but still counts as a change to show and
        // save.
        _compositeDisposable.Add(_presets.EquippedLoadoutModelIndex.Skip(1).Subscribe(_ => OnChanged()));
        foreach (var (index, preset) in _presets.LoadoutModels.Index())
        {
            Watch(index, preset);
        }
    }

    /// <summary>The last change before a match counts as well.</summary>
    public void Dispose()
    {
        // Subscriptions go first, so the waiting debounces cannot fire as well and repeat the
        // calls below.
        _compositeDisposable.Dispose();
        if (_isUnsaved)
        {
            Show();
            Save();
        }
    }

    /// <summary>
    /// Lists the slots whose edits count. A new slot needs its own line here, or changing it will
    /// neither be reported nor trigger a save. The strings are the slot names sent to analytics and
    /// do not always match the property names, as with the mask's Id.
    /// </summary>
    private void Watch(int index, LoadoutModel preset)
    {
        var (character, primary, secondary) = (
            preset.CharacterLoadout,
            preset.PrimaryFirearmLoadout,
            preset.SecondaryFirearmLoadout
        );
        Watch(index, "CharacterLoadout.CharacterId", character.CharacterId);
        Watch(index, "CharacterLoadout.SkinId", character.SkinId);
        Watch(index, "PrimaryFirearmLoadout.FirearmId", primary.FirearmId);
        Watch(index, "PrimaryFirearmLoadout.SkinId", primary.SkinId);
        Watch(index, "SecondaryFirearmLoadout.FirearmId", secondary.FirearmId);
        Watch(index, "SecondaryFirearmLoadout.SkinId", secondary.SkinId);
        Watch(index, "BodyArmourLoadout.BodyArmourId", preset.BodyArmourLoadout.BodyArmourId);
        Watch(index, "BodyArmourLoadout.SkinId", preset.BodyArmourLoadout.SkinId);
        Watch(index, "SecondaryAbilityLoadout.AbilityId", preset.SecondaryAbilityLoadout.AbilityId);
        Watch(index, "MaskLoadout.MaskId", preset.MaskLoadout.Id);
        Watch(index, "GloveLoadout.GloveId", preset.GloveLoadout.Id);
        Watch(index, "BagLoadout.BagId", preset.BagLoadout.Id);
        Watch(index, "SuitLoadout.SuitId", preset.SuitLoadout.Id);
        Watch(index, "PrimaryFirearmLoadout.AttachmentEquipFlags", primary.AttachmentEquipFlags);
        Watch(index, "SecondaryFirearmLoadout.AttachmentEquipFlags", secondary.AttachmentEquipFlags);
        Watch(index, "CharacterLoadout.Skills", character.Skills.GetFirstBlockObservable());
        Watch(index, "CharacterLoadout.AcedSkills", character.AcedSkills.GetFirstBlockObservable());
    }

    /// <summary>
    /// Pairing the stream with itself shifted by one gives each value its predecessor: A, B, C
    /// become (A, B) and (B, C). The starting value alone makes no pair, so binding reports
    /// nothing. Pairs of equal values, as from a forced notification, are dropped.
    /// </summary>
    private void Watch<T>(int index, string slot, IObservable<T> values) =>
        _compositeDisposable.Add(
            values
                .Zip(values.Skip(1), (previous, latest) => new LoadoutDelta<T>(index, slot, previous, latest))
                .Where(delta => !EqualityComparer<T>.Default.Equals(delta.PreviousValue, delta.LatestValue))
                .Subscribe(delta =>
                {
                    _analyticsFacade.WriteLocalPlayerEventAsync("LoadoutSlotModified", "Delta", delta);
                    OnChanged();
                })
        );

    private void OnChanged()
    {
        _isUnsaved = true;
        _changes.OnNext(Unit.Default);
    }

    /// <summary>
    /// Sends the equipped preset whichever one was edited, since that is the one the crew sees.
    /// </summary>
    private void Show() => _partyFacade.SetLocalPlayerLoadout(_presets.EquippedLoadoutModel.Value);

    private void Save()
    {
        // Cleared before the push, so a change that arrives afterwards marks the presets unsaved
        // again.
        _isUnsaved = false;
        _analyticsFacade.WriteLocalPlayerEventAsync("LoadoutModified", "Loadout", _presets);
        _saves.PushGlobalEntityObjectModels(_presets);
    }

    /// <summary>One change of a preset's slot.</summary>
    public readonly record struct LoadoutDelta<TValue>(
        int PresetIndex,
        string SlotName,
        TValue PreviousValue,
        TValue LatestValue
    );
}

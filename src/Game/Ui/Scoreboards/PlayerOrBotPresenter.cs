/*
 * Fills one scoreboard row and keeps it current while it is bound. BindInternal writes the place,
 * follows the mark and calls Show when the entity key or the bot's name changes. Show switches
 * between the bot's and the player's objects and, for a player, binds the profile that
 * PlayFabProfileFacade fetches.
 */
using System.Reactive.Disposables;
using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Whose row of a scoreboard this is.</summary>
public sealed class PlayerOrBotPresenter : ComponentPresenter<PlayerOrBotModel>
{
    [Serialized]
    internal AsyncPlayerProfilePresenter _asyncPlayerProfilePresenter = null!;

    [Serialized]
    internal SceneObject _botParent = null!;

    [Serialized]
    internal SceneObject _playerParent = null!;

    [Serialized]
    internal Text _botName = null!;

    [Serialized]
    internal Text _place = null!;

    [Serialized]
    internal Image _mark = null!;

    [Inject]
    private PlayFabProfileFacade _profiles = null!;

    public override IEnumerable<IDisposable> BindInternal(PlayerOrBotModel model)
    {
        // The index counts from 0, so the row with index 0 shows 1.
        _place.Value = $"{model.Index + 1}";
        yield return model.IsMarked.Subscribe(isMarked => _mark.Enabled = isMarked);

        // Holds the binding of the profile now shown. Assigning a new one disposes the one before,
        // and unbinding the row disposes the last.
        var profile = new SerialDisposable();
        yield return profile;
        yield return model
            .PlayerEntityKey.CombineLatest(model.BotName)
            .Subscribe(who => profile.Disposable = Show(who.First, who.Second));
    }

    /// <summary>
    /// A null key means a bot, which needs no profile and so nothing to dispose.
    /// </summary>
    private IDisposable Show(CommonEntityKey? player, string botName)
    {
        (_botParent.IsActive, _playerParent.IsActive) = (player is null, player is not null);
        _botName.Value = botName;
        return player is { } key
            ? _asyncPlayerProfilePresenter.Bind<Task<PlayerProfileModel>>(_profiles.GetPlayFabProfileModel(key)!)
            : Disposable.Empty;
    }
}

public sealed class PlayerOrBotCollectionPresenter : CollectionPresenter<PlayerOrBotModel, PlayerOrBotPresenter>;

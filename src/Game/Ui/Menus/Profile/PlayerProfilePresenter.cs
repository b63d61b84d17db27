/*
 * Fills a player's card from a profile model and keeps it current through subscriptions.
 * BindInternal hands back one disposable for each part that it binds, and these must be disposed
 * to stop the updates. The name text is required, while level, status and the three pieces are
 * optional, so that differently equipped cards can share this presenter.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A player's card: name, level, what he is doing, and the pieces that he has chosen.</summary>
public sealed class PlayerProfilePresenter : ComponentPresenter<PlayerProfileModel>
{
    [Serialized]
    internal Text _nameText = null!;

    [Serialized]
    internal Text? _levelText;

    [Serialized]
    internal OnlineStatusPresenter? _onlineStatusPresenter;

    [Serialized]
    internal ProfileCustomisationShortIdPresenter? _framePresenter;

    [Serialized]
    internal ProfileCustomisationShortIdPresenter? _portraitPresenter;

    [Serialized]
    internal ProfileCustomisationShortIdPresenter? _backgroundPresenter;

    [Inject]
    private LocalisationFacade _localisation = null!;

    /// <summary>
    /// As an iterator it binds lazily: each subscription is made only when the caller's enumeration
    /// reaches it.
    /// </summary>
    public override IEnumerable<IDisposable> BindInternal(PlayerProfileModel model)
    {
        yield return model.ClientDisplayName.Subscribe(name => _nameText.Value = name);
        if (_onlineStatusPresenter.IsAlive())
        {
            yield return _onlineStatusPresenter.Bind<OnlineStatus>(modelObservable: model.OnlineStatus);
        }

        if (_levelText.IsAlive())
        {
            // Levels below 1 show a single blank instead of a number; level 12 goes through
            // LVL_FORMAT with 12.
            yield return model.ProfileData.Level.Subscribe(level =>
                _localisation.Localise(
                    _levelText,
                    level < 1 ? Localiser.Verbatim(" ") : "LVL_FORMAT".LocaliseFormat(level)
                )
            );
        }

        var data = model.ProfileData;
        // Pairs each place with the choice that fills it. A new place needs a presenter field and
        // a row here.
        foreach (
            var (presenter, choice) in new[]
            {
                (_framePresenter, data.Frame),
                (_portraitPresenter, data.Portrait),
                (_backgroundPresenter, data.Background),
            }
        )
        {
            if (presenter.IsAlive())
            {
                yield return presenter.Bind<ShortId>(modelObservable: choice);
            }
        }
    }
}

public sealed class AsyncPlayerProfilePresenter : AsyncPresenter<PlayerProfileModel, PlayerProfilePresenter>;

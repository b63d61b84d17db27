using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A player's card: name and level.</summary>
public sealed class PlayerProfilePresenter : ComponentPresenter<PlayerProfileModel>
{
    [Serialized]
    internal Text _nameText = null!;

    [Serialized]
    internal Text? _levelText;

    [Inject]
    private LocalisationFacade _localisation = null!;

    public override IEnumerable<IDisposable> BindInternal(PlayerProfileModel model)
    {
        yield return model.ClientDisplayName.Subscribe(name => _nameText.Value = name);
        if (_levelText.IsAlive())
        {
            yield return model.ProfileData.Level.Subscribe(level =>
                _localisation.Localise(
                    _levelText,
                    level < 1 ? Localiser.Verbatim(" ") : "LVL_FORMAT".LocaliseFormat(level)
                )
            );
        }
    }
}

public sealed class AsyncPlayerProfilePresenter : AsyncPresenter<PlayerProfileModel, PlayerProfilePresenter>;

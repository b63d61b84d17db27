/*
 * Takes the signed-in player's profile from loading to saving. LoadLocalPlayerProfileData comes
 * first: it gets the model, sets unreadable text aside, puts back looks that SaveState reports as
 * unsent, sees to a missing name and then publishes the model in globalModel. A name goes through
 * PushProfileData, which sets it on the account before SaveProfileData writes the profile object.
 * SaveProfileData tells _looks before and after each write, and Dispose hands it the looks as they
 * are at the end.
 */
using Backend;
using Backend.ClientModels;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>The signed-in player's own profile: loads it, asks for a name, and writes it back.</summary>
public sealed class LocalPlayerProfileFacade(
    MenuPopups popups,
    PlayFabAsync playFabAsync,
    PlayFabEntityObjectsFacade entityObjects,
    PlayFabProfileFacade profiles,
    GlobalModel globalModel,
    JsonSerializer jsonSerializer,
    ILogger logger
) : IDisposable
{
    private const int ShortestName = 3;

    /// <summary>Of the picked looks only: a name is written at once or not at all, and the level is the backend's.</summary>
    private SaveState? _looks;

    /// <summary>
    /// Set only when a loaded profile has no name, and read only for the first name prompt, which
    /// then carries an extra text.
    /// </summary>
    private bool _isNewToTheseServices;

    public async Task<PlayerProfileModel> LoadLocalPlayerProfileData(AuthenticationOutput login)
    {
        // The facade gives null only for a null key; a profile that the backend does not send is
        // an exception there.
        var model = (await profiles.GetPlayFabProfileModel(login.Entity.Convert()))!;
        if (model.DamagedText is { } damaged)
        {
            // Has to finish before SaveProfileData below, which overwrites the stored text under
            // the same name.
            await entityObjects.KeepAside(model.Entity, new() { [nameof(ProfileData)] = damaged });
        }

        _looks = new SaveState(model.Entity, nameof(ProfileData));
        var unsent = _looks.OnLoaded(LooksOf(model), LooksOf(model));
        if (unsent is not null)
        {
            var (data, looks) = (model.ProfileData, jsonSerializer.DeserializeFromString<Looks>(unsent));
            (data.Frame.Value, data.Portrait.Value, data.Background.Value) = looks;
        }

        // Restored looks are not on the backend yet, and damaged text has to be replaced by
        // something that can be read, so either one calls for a write now.
        if (unsent is not null || model.DamagedText is not null)
        {
            await SaveProfileData(model);
        }

        if (string.IsNullOrEmpty(model.ProfileData.Name.Value))
        {
            _isNewToTheseServices = login.NewlyCreated && KnownPlayer.IsHere;
            await ChooseFirstName(model, login.DesiredDisplayName);
        }

        // Published last, when looks and name are settled; an exception before this leaves the
        // global model as it was.
        return globalModel.LocalPlayerProfileModel.Value = model;
    }

    /// <summary>Asks until the backend accepts a name, the old one is entered, or the prompt is closed.</summary>
    public async Task ChangeDisplayNameAsync(PlayerProfileModel playerProfileModel, string? defaultName = null)
    {
        ArgumentNullException.ThrowIfNull(playerProfileModel);
        var name = playerProfileModel.ProfileData.Name;
        var oldName = name.Value;
        var firstOffer = string.IsNullOrEmpty(oldName) ? defaultName ?? "" : oldName;
        var offer = firstOffer;
        // Null is a closed prompt, and the old name means that there is nothing to change; both
        // end the loop without a call.
        while (await AskForName(offer, isFirst: string.IsNullOrEmpty(oldName)) is { } wanted && wanted != oldName)
        {
            try
            {
                // SaveProfileData serializes the model, so the new name must be in it before the
                // push. A failure puts the old one back below.
                name.Value = wanted;
                await PushProfileData(playerProfileModel, wanted);
                return;
            }
            catch (Exception failure)
            {
                // A lost answer does not tell whether the name was set, so the account is asked
                // before the change is undone.
                if (RequestUtils.IsWithoutAnswer(failure) && await IsNamed(playerProfileModel, wanted))
                {
                    return;
                }

                name.Value = oldName;
                var code = (failure as PlayFabErrorException)?.Error.Error;
                // A taken name is no use as a new offer, while other failures let the player
                // correct or retry the entry. If SlyFox123 was offered and Raven entered, a taken
                // Raven brings SlyFox123 back, and a lost connection brings Raven.
                offer = code == PlayFabErrorCode.NameNotAvailable ? firstOffer : wanted;
                await popups.Notify("ERROR", Explain(failure, code).Localise());
            }
        }
    }

    /// <summary>Sets the account's name, then writes the profile. A player who has given no name keeps none.</summary>
    public async Task PushProfileData(PlayerProfileModel model, string? displayName)
    {
        // The account's name goes first, because a refusal throws here and so keeps the refused
        // name out of the stored profile.
        if (!string.IsNullOrEmpty(displayName))
        {
            await playFabAsync.WrapAsync<UpdateUserTitleDisplayNameRequest, UpdateUserTitleDisplayNameResult>(
                PlayFabClientAPI.UpdateUserTitleDisplayName,
                new() { DisplayName = displayName },
                // Names that are taken or rude are refused, and the player is asked for another.
                LogLevel.Information,
                isRepeatable: true
            );
        }

        await SaveProfileData(model);
    }

    /// <summary>Writes the profile as it is; the way to save a newly picked frame, portrait or background.</summary>
    public async Task SaveProfileData(PlayerProfileModel model)
    {
        // Taken before the await, so that looks picked while the write is under way are not
        // reported as sent. If the write throws, OnSent is not reached.
        var looks = LooksOf(model);
        _looks?.OnSending(looks);
        await entityObjects.SetEntityObjects(model.Entity, model.ToSetDataCommands());
        _looks?.OnSent(looks, looks);
    }

    /// <summary>
    /// Sends nothing to the backend; SaveState gets the current looks to keep. Without a published
    /// model there is nothing to hand over.
    /// </summary>
    public void Dispose()
    {
        if (globalModel.LocalPlayerProfileModel.Value is { } model)
        {
            _looks?.KeepIfUnsent(LooksOf(model));
        }
    }

    /// <summary>Only the answer may have been lost, and the backend has written the new name on the player's card by itself.</summary>
    private async Task<bool> IsNamed(PlayerProfileModel model, string name)
    {
        try
        {
            var account = await playFabAsync.WrapAsync<GetAccountInfoRequest, GetAccountInfoResult>(
                PlayFabClientAPI.GetAccountInfo,
                new() { PlayFabId = model.MasterPlayerAccountId.Value },
                LogLevel.Warning
            );
            return account.AccountInfo?.TitleInfo?.DisplayName == name;
        }
        catch (PlayFabErrorException)
        {
            // A check that is refused counts as a no: the old name returns and the player is asked
            // again.
            return false;
        }
    }

    /// <summary>Who closes the prompt gets the alias, so that he is not asked again at every start.</summary>
    private async Task ChooseFirstName(PlayerProfileModel model, string? desired)
    {
        // Drawn once, so the alias offered in the prompt is the same one that is used if the
        // prompt is closed.
        var (name, alias) = (model.ProfileData.Name, Aliases.Draw());
        if (!Engine.Application.Current.Facility<App.FirstMatch>().SkipsQuestions)
        {
            await ChangeDisplayNameAsync(model, string.IsNullOrEmpty(desired) ? alias : desired);
        }

        if (!string.IsNullOrEmpty(name.Value))
        {
            return;
        }

        try
        {
            // The assignment runs before the call, so the profile written by the push already
            // holds the alias.
            await PushProfileData(model, name.Value = alias);
        }
        catch (PlayFabErrorException refusal)
        {
            // An empty name is what makes LoadLocalPlayerProfileData ask.
            name.Value = "";
            logger.LogWarning(refusal, "The alias {0} was refused; the next start asks for a name again", alias);
        }
    }

    private async Task<string?> AskForName(string offer, bool isFirst)
    {
        var input = new AsyncInputFieldUIPopup.Input(
            isFirst ? "CHOOSE_DISPLAY_NAME" : "CHANGE_DISPLAY_NAME",
            "CHANGE_DISPLAY_NAME_PLACEHOLDER",
            offer,
            IsAlphaNumeric: true,
            RequireMinCharacterLength: true,
            ShortestName,
            isFirst && _isNewToTheseServices ? "NEW_TO_THESE_SERVICES" : default,
            PlayFabDataBehaviour.LongestDisplayName
        );
        var answer = await popups.Show(dialogs => dialogs.ShowInputPopup(input), AsyncInputFieldUIPopup.FailedResult);
        return answer.HasOutput ? answer.Output : null;
    }

    private LocalisationKey Explain(Exception failure, PlayFabErrorCode? code)
    {
        switch (code)
        {
            case PlayFabErrorCode.ProfaneDisplayName:
                return "PROFANE_DISPLAY_NAME";
            case PlayFabErrorCode.NameNotAvailable:
                return "NAME_NOT_AVAILABLE";
            // Also takes failures without a code, such as exceptions that did not come from the
            // backend. Only these unexpected cases are logged as errors.
            default:
                logger.LogError(failure, "Caught exception while trying to PushProfileData");
                return "FAILED_TO_CHANGE_NAME";
        }
    }

    private string LooksOf(PlayerProfileModel model) =>
        jsonSerializer.SerializeToString(
            new Looks(
                model.ProfileData.Frame.Value,
                model.ProfileData.Portrait.Value,
                model.ProfileData.Background.Value
            )
        );

    /// <summary>
    /// LoadLocalPlayerProfileData takes this apart by position, so the order of the parameters must
    /// match its assignment.
    /// </summary>
    private sealed record Looks(ShortId Frame, ShortId Portrait, ShortId Background);
}

using System.Net.Mail;
using Backend.ClientModels;
using Proofs = Backend.AuthenticationModels;

namespace Services.Accounts;

internal static class AccountCalls
{
    public static GetAccountInfoResult GetInfo(Call call, GetAccountInfoRequest request)
    {
        var account = request.TitleDisplayName is { } name
            ? call.Accounts.GetByName(name)
            : call.Accounts.GetOrCaller(request.PlayFabId);
        var info = new UserAccountInfo
        {
            PlayFabId = account.PlayFabId,
            Created = account.Created,
            TitleInfo = new()
            {
                DisplayName = account.DisplayName,
                Created = account.Created,
                TitlePlayerAccount = new() { Id = account.EntityId, Type = Account.EntityType },
            },
        };

        // A device id is a guest's password.
        if (account.Is(call.Player))
        {
            info.TitleInfo.LastLogin = account.LastLogin;
            info.AndroidDeviceInfo = Subject(IdentityKind.AndroidDevice) is { } device
                ? new() { AndroidDeviceId = device }
                : null;
            info.GoogleInfo = Subject(IdentityKind.Google) is { } google ? new() { GoogleId = google } : null;
            info.AppleAccountInfo = Subject(IdentityKind.Apple) is { } apple ? new() { AppleSubjectId = apple } : null;
        }

        return new() { AccountInfo = info };

        string? Subject(IdentityKind kind) => SignInCalls.SubjectOf(call, account, kind);
    }

    public static UpdateUserTitleDisplayNameResult Rename(Call call, UpdateUserTitleDisplayNameRequest request)
    {
        var name = DisplayNames.Check(request.DisplayName);
        if (
            call.Sql.Run(
                $"UPDATE OR IGNORE accounts SET name = {name}, folded_name = {DisplayNames.Fold(name)} WHERE id = {call.Player.Key}"
            ) == 0
        )
        {
            throw new Refusal(PlayFabErrorCode.NameNotAvailable, "Another player has this name.");
        }

        call.Functions.AccountRenamed?.Invoke(call);
        return new() { DisplayName = name };
    }

    public static void SetEmail(Call call, AddOrUpdateContactEmailRequest request)
    {
        if (
            request.EmailAddress is not { Length: <= 254 }
            || !MailAddress.TryCreate(request.EmailAddress, out var email)
        )
        {
            throw new Refusal(PlayFabErrorCode.InvalidEmailAddress, "This is no e-mail address.");
        }

        call.Sql.Run($"UPDATE accounts SET email = {email.Address} WHERE id = {call.Player.Key}");
    }

    public static void RegisterForPush(Call call, AndroidDevicePushNotificationRegistrationRequest _) =>
        throw new Refusal(
            PlayFabErrorCode.APINotEnabledForGameClientAccess,
            "These services send no push notifications."
        );

    public static GetUserInventoryResult GetInventory(Call call, GetUserInventoryRequest _) =>
        new() { Inventory = call.Player.Items.All(), VirtualCurrency = call.Player.Balances.All() };

    public static GetPlayerStatisticsResult GetStatistics(Call call, GetPlayerStatisticsRequest request) =>
        new()
        {
            Statistics = call
                .Player.Statistics.All()
                .FindAll(statistic => request.StatisticNames?.Contains(statistic.StatisticName) ?? true),
        };

    public static UpdatePlayerStatisticsResult UpdateStatistics(Call call, UpdatePlayerStatisticsRequest request)
    {
        request.Statistics.ForEach(update => call.Player.Statistics.Report(update.StatisticName, update.Value));
        return new();
    }

    public static GetChatAuthenticationTokenResult GetChatToken(Call call, GetChatAuthenticationTokenRequest request) =>
        request.ChatApplicationId == call.Title.ChatApplicationId
            ? new() { ChatAuthenticationToken = call.Tokens.Issue(call.Player, TokenPurpose.Chat).Token }
            : throw new Refusal(
                PlayFabErrorCode.ChatApplicationNotAssociatedWithTitle,
                "This chat application is not the title's."
            );

    /// <summary>A game asks for a proof when it has reached the host who wants one.</summary>
    public static Proofs.GetProofTokenResponse GetProof(Call call, Proofs.GetProofTokenRequest request)
    {
        var (token, expires) = call.Tokens.Issue(
            call.Player,
            TokenPurpose.Proof,
            Refusal.UnlessText(request.Audience, "Audience", 200)
        );
        call.Matches.NoteArrival(request.Audience!);
        return new() { ProofToken = token, TokenExpiration = expires };
    }

    public static Proofs.ValidateEntityTokenResponse Validate(Call call, Proofs.ValidateEntityTokenRequest request) =>
        call.Tokens.FindOwner(request.EntityToken ?? "", TokenPurpose.Proof, request.Audience) is { } owner
            ? new()
            {
                Entity = new() { Id = owner.EntityId, Type = Account.EntityType },
                MasterPlayerAccountId = owner.PlayFabId,
                Inventory = owner.Items.All(),
            }
            : throw new Refusal(
                PlayFabErrorCode.EntityTokenInvalid,
                "This is no proof token for this audience, or it has expired."
            );
}

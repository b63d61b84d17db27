using System.Net;
using System.Runtime.ExceptionServices;
using Backend;
using Engine.Async;
using Engine.Content;
using Engine.Device;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>The rule for trying something over the network more than once.</summary>
public static class RequestUtils
{
    /// <summary>
    /// Waits for a connection before each attempt and pauses after each failure, the last too. It ends with the one
    /// error or an aggregate of all; an error that <paramref name="shouldRetry"/> refuses ends it without a pause.
    /// </summary>
    public static async Task<T> RetryTask<T>(
        Func<Task<T>> attempt,
        IConnectionPopups? popups = null,
        Func<Exception, bool>? shouldRetry = null,
        int maxAttempts = 3,
        float baseDelay = 1,
        float maxDelay = 5,
        CancellationToken cancellation = default
    )
    {
        List<Exception> errors = [];
        while (errors.Count < maxAttempts)
        {
            await EnsureInternetConnection(popups, NetworkReachability.Carrier, cancellation);
            try
            {
                return await attempt();
            }
            catch (Exception error)
            {
                cancellation.ThrowIfCancellationRequested();
                errors.Add(error);
                if (shouldRetry?.Invoke(error) == false)
                {
                    break;
                }
            }

            var pause = TimeUtils.GetExponentialBackoff(baseDelay, errors.Count, maxDelay);
            await Frame.DelayUnscaled(TimeSpan.FromSeconds(pause), cancellation);
        }

        if (errors is [var only])
        {
            ExceptionDispatchInfo.Throw(only);
        }

        throw errors.Count == 0
            ? new InvalidOperationException("RetryTask somehow failed with no Exceptions")
            : new AggregateException(errors);
    }

    /// <summary>Waits for a connection: with the popup if there is someone to show it, otherwise silently.</summary>
    public static Task EnsureInternetConnection(
        IConnectionPopups? popups = null,
        NetworkReachability minimum = NetworkReachability.Carrier,
        CancellationToken cancellation = default
    ) =>
        popups?.EnsureInternetConnectionWithPopup(minimum).WaitAsync(cancellation)
        ?? WaitForInternetConnection(minimum, cancellation);

    public static Task WaitForInternetConnection(
        NetworkReachability minimum = NetworkReachability.Carrier,
        CancellationToken cancellation = default
    )
    {
        return IsConnected() ? Task.CompletedTask : Frame.Until(IsConnected, cancellation);

        bool IsConnected() => DebugInternetReachability.NetworkReachability >= minimum;
    }

    /// <summary>Whether an error says that the other side could not be reached.</summary>
    public static bool IsInternetReachabilityException(Exception? exception) =>
        exception switch
        {
            WebException => true,
            PlayFabErrorException backend => backend.Error.Error == PlayFabErrorCode.ServiceUnavailable,
            ContentException content => TransferFaultOf(content) is not null,
            AggregateException all => all.InnerExceptions.Any(inner => inner is WebException),
            _ => false,
        };

    /// <summary>Whether the backend has said nothing at all, so that nobody knows if it has heard.</summary>
    public static bool IsWithoutAnswer(Exception? exception) =>
        exception switch
        {
            null => false,
            PlayFabErrorException backend => backend.Error.Error == PlayFabErrorCode.ConnectionError,
            AggregateException all => all.InnerExceptions.All(IsWithoutAnswer),
            _ => IsWithoutAnswer(exception.InnerException),
        };

    /// <summary>
    /// Whether the backend has refused what was still possible when the player last looked, as when he has done it on another
    /// machine since.
    /// </summary>
    public static bool IsOvertaken(Exception? exception) =>
        exception
            is PlayFabErrorException
            {
                Error.Error: PlayFabErrorCode.InvalidRequest
                    or PlayFabErrorCode.InsufficientFunds
                    or PlayFabErrorCode.ItemNotFound
                    or PlayFabErrorCode.ItemNotOwned
                    or PlayFabErrorCode.NoRemainingUses
                    or PlayFabErrorCode.WrongPrice
            };

    /// <summary>
    /// Whether the game's own files are to blame, so that another try is in vain. A transfer that failed says nothing of them.
    /// </summary>
    public static bool IsContentDamaged(Exception? exception) =>
        exception is not null
        && (
            exception is ContentException
                ? !IsInternetReachabilityException(exception)
                : IsContentDamaged(exception.InnerException)
        );

    /// <summary>Says in a few words why something failed. What the backend itself has said is for the log.</summary>
    public static LocalisationKey Explain(Exception? exception) =>
        IsWithoutAnswer(exception) ? "NO_ANSWER_TITLE"
        : IsOvertaken(exception) ? "CHANGED_MEANWHILE"
        : IsContentDamaged(exception) ? "GAME_DAMAGED_TITLE"
        : "CRITICAL_ERROR_TITLE_RELEASE";

    /// <summary>Gives the popup texts of an error that has its own, and then returns true.</summary>
    public static bool TryHandleSpecificException(
        Exception? exception,
        out LocalisationKey titleKey,
        out LocalisationKey descriptionKey
    )
    {
        var isSocial = exception is SocialAuthenticationException;
        titleKey = isSocial ? "SocialAuthenticationException_TITLE" : null;
        descriptionKey = isSocial ? "SocialAuthenticationException_DESC" : null;
        return isSocial;
    }

    /// <summary>The failed transfer that an error goes back to, if any.</summary>
    internal static Exception? TransferFaultOf(Exception? exception) =>
        exception is null or HttpRequestException or HttpIOException
            ? exception
            : TransferFaultOf(exception.InnerException);
}

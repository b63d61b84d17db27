using Engine.Async;
using Legacy.Online.Web;

namespace Legacy.Online.Matchmaking;

/// <summary>A request that is sent once, by a routine.</summary>
public sealed class WebRequestWrapper
{
    /// <summary>Null for methods that the service does not know.</summary>
    public readonly WebRequest? m_Request;

    /// <summary>What is sent along, for the log.</summary>
    public readonly string m_Data = "";

    public WebRequestWrapper(RestMethod inMethod, string inUrl, string? inData = null)
    {
        if (!inUrl.StartsWith("https://", StringComparison.OrdinalIgnoreCase))
        {
            throw new ArgumentException($"Tickets travel by HTTPS only, and not to '{inUrl}'.", nameof(inUrl));
        }

        switch (inMethod)
        {
            case RestMethod.GET or RestMethod.DELETE:
                m_Request = new(inMethod.ToString(), inUrl);
                break;
            case RestMethod.POST:
                m_Data = inData ?? "";
                m_Request = new("POST", inUrl) { Body = Uri.EscapeDataString(m_Data) };
                m_Request.Headers["Content-Type"] = "application/x-www-form-urlencoded";
                break;
            case RestMethod.PUT:
                m_Data = inData ?? "";
                m_Request = new("PUT", inUrl) { Body = m_Data };
                break;
            case RestMethod.HEAD or RestMethod.OPTIONS or RestMethod.PATCH:
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(inMethod), inMethod, "There is no such request.");
        }
    }

    /// <summary>The callback also hears of a request that has failed.</summary>
    public IEnumerable<Wait> SendAsync(Action<WebRequest>? onCompleted)
    {
        yield return Wait.For(m_Request!.SendAsync(WebRequests.Current.Client));
        onCompleted?.Invoke(m_Request);
    }
}

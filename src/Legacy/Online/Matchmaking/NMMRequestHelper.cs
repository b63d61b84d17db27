/*
 * Carries a matchmaking request from its description to its finished result, for players and
 * servers alike. Send converts the description, logs it, starts it on the component and then waits
 * until the handler has marked the result completed; RunOn wraps such a routine so that the
 * component drives it. The handlers come back here for Parse, and for WithoutTickets when they log
 * a raw body. The request factories use Escaped and the header names, and IsSecret keeps the two
 * key headers out of both dumps.
 */
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;
using Engine;
using Engine.Async;
using Engine.Scenes;
using Legacy.Online.Web;

namespace Legacy.Online.Matchmaking;

/// <summary>What clients and servers share: sending, reading answers, and a log in which no key or ticket shows.</summary>
public static partial class NMMRequestHelper
{
    public const string ContentType = "application/json";
    public const string CacheControl = "no-cache";

    internal const string ClientKeyHeader = "X-Authentication-Client";
    internal const string ServerKeyHeader = "X-Authentication-Server";

    /// <summary>
    /// Lets an int member take a quoted "3", and a text member an unquoted 8888. Key names stay
    /// case-sensitive, as is the serializer's default.
    /// </summary>
    private static readonly JsonSerializerOptions Json = new()
    {
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
        Converters = { new PlainText() },
    };

    public static IReadOnlyList<string> HeaderKeys { get; } =
    ["Content-Type", "Cache-Control", ClientKeyHeader, "Accept", ServerKeyHeader];

    public static void DumpRequest(WebRequestWrapper inWrapper, bool isClient)
    {
        // The wrapper must already hold its request; key headers are filtered out by name before
        // their values are looked up.
        var request = inWrapper.m_Request!;
        var text = new StringBuilder()
            .AppendLine($"{SideOf(isClient)}: URL: {request.Url}, method: {request.Method}")
            .AppendLine($"Body: {WithoutTickets(inWrapper.m_Data)}");
        foreach (var name in HeaderKeys.Where(name => !IsSecret(name)))
        {
            if (request.Headers.TryGetValue(name, out var value) && value.Length > 0)
            {
                text.AppendLine($"{name}: {value}");
            }
        }

        Application.Current.Log.Info(text.ToString());
    }

    public static void DumpRequest(bool isClient, RestClient inClient, RestRequest inRequest)
    {
        var text = new StringBuilder().AppendLine(
            $"{SideOf(isClient)}: URL: {inClient.BaseUrl}, method: {inRequest.Method}"
        );
        // Cookies and query strings get no label and are left out, and an undefined kind throws
        // before anything is logged.
        foreach (var (name, value, kind) in inRequest.Parameters)
        {
            var label = kind switch
            {
                RestParameterKind.GetOrPost => "Type: ",
                RestParameterKind.UrlSegment => "URL segment: ",
                RestParameterKind.HttpHeader => "Header: ",
                RestParameterKind.RequestBody => "Body: ",
                RestParameterKind.Cookie or RestParameterKind.QueryString => null,
                _ => throw new ArgumentOutOfRangeException(nameof(inRequest), kind, "There is no such parameter."),
            };
            if (label is not null && !IsSecret(name))
            {
                text.AppendLine($"{label}{name} : {WithoutTickets(value ?? "")}");
            }
        }

        Application.Current.Log.Info(text.ToString());
    }

    /// <summary>Text that holds JSON, with every ticket's value struck out.</summary>
    internal static string WithoutTickets(string json) => Tickets().Replace(json, "$1\"...\"");

    /// <summary>Null for what is no JSON, or is JSON of another form.</summary>
    internal static T? Parse<T>(string body)
        where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(body, Json);
        }
        catch (JsonException)
        {
            // An empty body raises this exception too, so callers see null both for no answer and
            // for a malformed one.
            return null;
        }
    }

    /// <summary>A text as it stands between the quotes of a JSON string.</summary>
    internal static string Escaped(string? text) =>
        JsonEncodedText.Encode(text ?? "", JavaScriptEncoder.UnsafeRelaxedJsonEscaping).Value;

    /// <summary>Sends a request on a component, and waits until its handler has completed the result.</summary>
    internal static IEnumerable<Wait> Send(
        Component component,
        bool isClient,
        string address,
        RestRequest request,
        Action<WebRequest> handle,
        NMMResultHolder result
    )
    {
        // Being an iterator, this runs only at the first step. A PUT or POST must bring a body,
        // since Convert gives null without one.
        var wrapper = RestRequestConvertor.Convert(new RestClient(address), request)!;
        DumpRequest(wrapper, isClient);
        yield return Wait.For(component.StartRoutine(wrapper.SendAsync(handle)));
        // Only the handler ends this loop, so each path through it must set m_Completed. A reused
        // result has to be cleared first, or its old flag ends the wait.
        while (!result.m_Completed)
        {
            yield return Wait.NextFrame;
        }
    }

    /// <summary>Runs a routine on a component, and waits for it.</summary>
    internal static IEnumerable<Wait> RunOn(Component component, IEnumerable<Wait> routine)
    {
        yield return Wait.For(component.StartRoutine(routine));
    }

    private static string SideOf(bool isClient) => isClient ? "Client" : "Server";

    private static bool IsSecret(string header) => header is ClientKeyHeader or ServerKeyHeader;

    /// <summary>
    /// The key must end in Ticket, so "SessionTicket": "a\"b" becomes "SessionTicket": "..." while
    /// "TicketIsValid" stays. The closing quote is optional, so a value cut off midway is struck
    /// out as well.
    /// </summary>
    [GeneratedRegex("""("\w*Ticket"\s*:\s*)"(?:[^"\\]|\\.)*"?""")]
    private static partial Regex Tickets();
}

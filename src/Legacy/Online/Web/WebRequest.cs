using System.Text;

namespace Legacy.Online.Web;

/// <summary>One request and, once it has been sent, its answer.</summary>
public sealed class WebRequest(string method, string url)
{
    public string Method { get; set; } = method;
    public string Url => url;

    /// <summary>In the order in which they were set.</summary>
    public OrderedDictionary<string, string> Headers { get; } = [];

    /// <summary>Sent as it is; null for none.</summary>
    public string? Body { get; init; }

    /// <summary>0 until an answer has come.</summary>
    public int ResponseCode { get; internal set; }

    /// <summary>Why there is no answer; empty if there is one, whatever it says.</summary>
    public string Error { get; internal set; } = "";

    public string ResponseBody { get; internal set; } = "";

    internal async Task SendAsync(HttpClient client)
    {
        try
        {
            using var message = new HttpRequestMessage(new HttpMethod(Method), url);
            message.Content = Body is null ? null : new ByteArrayContent(Encoding.UTF8.GetBytes(Body));
            foreach (var (name, value) in Headers)
            {
                if (!message.Headers.TryAddWithoutValidation(name, value))
                {
                    message.Content?.Headers.TryAddWithoutValidation(name, value);
                }
            }

            using var answer = await client.SendAsync(message);
            ResponseBody = await answer.Content.ReadAsStringAsync();
            ResponseCode = (int)answer.StatusCode;
        }
        catch (Exception exception) when (exception is HttpRequestException or OperationCanceledException)
        {
            Error = exception.Message;
        }
    }
}

using Legacy.Online.Web;

namespace Legacy.Online.Matchmaking;

public static class RestRequestConvertor
{
    /// <summary>Null for a description that lacks its body, or whose method has no use here.</summary>
    public static WebRequestWrapper? Convert(RestClient inClient, RestRequest inRequest)
    {
        var body = inRequest.Parameters.Find(parameter => parameter.Kind == RestParameterKind.RequestBody);
        var wrapper = inRequest.Method switch
        {
            RestMethod.GET or RestMethod.DELETE => new WebRequestWrapper(inRequest.Method, inClient.BaseUrl),
            // A body travels raw, also where forms are usual.
            RestMethod.PUT or RestMethod.POST when body is not null => new(
                RestMethod.PUT,
                inClient.BaseUrl,
                body.Value
            ),
            _ => null,
        };
        if (wrapper?.m_Request is not { } request)
        {
            return wrapper;
        }

        request.Method = inRequest.Method.ToString();
        foreach (var parameter in inRequest.Parameters)
        {
            if (parameter.Kind == RestParameterKind.HttpHeader)
            {
                request.Headers[parameter.Name] = parameter.Value ?? "";
            }
        }

        return wrapper;
    }
}

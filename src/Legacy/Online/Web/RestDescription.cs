/*
 * Describes a web request as plain data, namely a base address, a method and a list of typed
 * parameters that chained Add calls fill in order.
 */
namespace Legacy.Online.Web;

public enum RestMethod
{
    GET = 0,
    POST = 1,
    PUT = 2,
    DELETE = 3,
    HEAD = 4,
    OPTIONS = 5,
    PATCH = 6,
    MERGE = 7,
}

public enum RestParameterKind
{
    Cookie = 0,
    GetOrPost = 1,
    UrlSegment = 2,
    HttpHeader = 3,
    RequestBody = 4,
    QueryString = 5,
}

public sealed record RestParameter(string Name, string? Value, RestParameterKind Kind);

/// <summary>Where a request goes.</summary>
public sealed record RestClient(string BaseUrl);

/// <summary>A request as it is put together, before anything is sent.</summary>
public sealed class RestRequest(RestMethod method)
{
    public RestMethod Method => method;
    public List<RestParameter> Parameters { get; } = [];

    public RestRequest AddHeader(string name, string? value) => Add(new(name, value, RestParameterKind.HttpHeader));

    /// <summary>
    /// The content type travels as the parameter's Name and the text as its Value, so
    /// AddBody("text/plain", "hi") appends a RequestBody parameter named "text/plain". A second
    /// call appends another one and replaces nothing.
    /// </summary>
    public RestRequest AddBody(string contentType, string body) =>
        Add(new(contentType, body, RestParameterKind.RequestBody));

    private RestRequest Add(RestParameter parameter)
    {
        Parameters.Add(parameter);
        return this;
    }
}

using System.Net;
using System.Text;
using Microsoft.AspNetCore.Http;

namespace Services.Http;

internal static class HttpExchange
{
    extension(HttpContext context)
    {
        public Origin Origin
        {
            get
            {
                // Behind a proxy that speaks HTTPS, the addresses that are handed out have to say so too.
                var scheme =
                    context.Request.IsHttps || context.Request.Headers["X-Forwarded-Proto"] == "https"
                        ? "https"
                        : "http";
                return Uri.TryCreate($"{scheme}://{context.Request.Host.Value}/", UriKind.Absolute, out var services)
                    ? new(context.Connection.RemoteIpAddress!, services)
                    : throw new Refusal(PlayFabErrorCode.InvalidRequest, "The request names no host.");
            }
        }

        public async Task<byte[]> ReadBodyAsync()
        {
            var reader = context.Request.BodyReader;
            while (true)
            {
                var read = await reader.ReadAsync();
                if (read.IsCompleted)
                {
                    var body = System.Buffers.BuffersExtensions.ToArray(read.Buffer);
                    reader.AdvanceTo(read.Buffer.End);
                    return body;
                }

                reader.AdvanceTo(read.Buffer.Start, read.Buffer.End);
            }
        }

        public Task SendAsync(string json) =>
            context.SendAsync(Encoding.UTF8.GetBytes(json), "application/json; charset=utf-8");

        public async Task SendAsync(byte[] body, string contentType)
        {
            context.Response.ContentType = contentType;
            context.Response.ContentLength = body.Length;
            await context.Response.BodyWriter.WriteAsync(body);
        }

        public Task RefuseAsync(PlayFabErrorCode code, string message)
        {
            if (context.Response.HasStarted)
            {
                return Task.CompletedTask;
            }

            var status = StatusOf(code);
            context.Response.StatusCode = (int)status;
            var envelope = new Envelope<object>
            {
                Code = (int)status,
                Status = status.ToString(),
                Error = code.ToString(),
                ErrorCode = (int)code,
                ErrorMessage = message,
            };
            return context.SendAsync(WireJson.Write(envelope));
        }
    }

    private static HttpStatusCode StatusOf(PlayFabErrorCode code) =>
        code switch
        {
            PlayFabErrorCode.NotAuthenticated
            or PlayFabErrorCode.InvalidSessionTicket
            or PlayFabErrorCode.EntityTokenInvalid => HttpStatusCode.Unauthorized,
            PlayFabErrorCode.NotAuthorized => HttpStatusCode.Forbidden,
            PlayFabErrorCode.FileNotFound => HttpStatusCode.NotFound,
            PlayFabErrorCode.BodyTooLarge => HttpStatusCode.RequestEntityTooLarge,
            PlayFabErrorCode.APIClientRequestRateLimitExceeded => HttpStatusCode.TooManyRequests,
            PlayFabErrorCode.InternalServerError => HttpStatusCode.InternalServerError,
            PlayFabErrorCode.DownstreamServiceUnavailable => HttpStatusCode.ServiceUnavailable,
            _ => HttpStatusCode.BadRequest,
        };
}

namespace Trovanites.Rules;

/// Why a cloud call itself failed. A refused player action is no error: it answers with a status.
public sealed record CloudError(int Code, string Message)
{
    public const int Internal = 1, ConnectionFailed = 100, ObjectNotFound = 101, MissingObjectId = 104, InvalidParameters = 107, UnknownFunction = 141,
        UsernameMissing = 200, UsernameTaken = 202, AccountAlreadyLinked = 208, InvalidSession = 209, LinkedIdMissing = 250, UnsupportedService = 252;
}

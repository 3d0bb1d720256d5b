namespace Vantaro.Records;

/// <summary>Whose store page an ad opens.</summary>
public enum ActionLinkType
{
    AppLink = 0,
    PublisherLink = 1,
}

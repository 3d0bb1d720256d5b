namespace Vantaro;

/// <summary>Something that saved data refers to by an id, which stays when its name or its place in a list changes.</summary>
public class ReferencableObject
{
    public string ReferenceName { get; set; } = "";
    public string Id { get; set; } = "";
    public bool HasValidId => !string.IsNullOrEmpty(Id);

    public void CreateId() => Id = Guid.NewGuid().ToString();

    public virtual ReferencableObject GetReference() => this;
}

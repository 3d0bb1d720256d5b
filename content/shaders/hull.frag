// Leaves only its depth in the picture.
void main()
{
}

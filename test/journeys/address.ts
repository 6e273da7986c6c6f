import { journey } from '@test/journey';

journey(
  'orders go to the organisation that a customer works for',
  async ({ press, sees }) => {
    await sees('Saint Brigid Hospital');
    await press('Halden Robotics_tolvik_spot');
    await sees('Are you part of Halden Robotics?');
    await press('change_location_btn');
    await press('Saint Brigid Hospital_tolvik_spot');
    await sees('Lemon & Laurel');
  },
  '/?account=maya&os=android#tolvik_spot_list',
);
